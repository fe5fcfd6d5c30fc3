// TODO: not built yet.
export default function PremiumUpgradePage() {
  return null;
}
