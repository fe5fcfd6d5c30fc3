// TODO: not built yet.
export default function PurchaseCreditsPage() {
  return null;
}
