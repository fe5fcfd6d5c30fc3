// TODO: not built yet.
export default function SettingsBillingPage() {
  return null;
}
