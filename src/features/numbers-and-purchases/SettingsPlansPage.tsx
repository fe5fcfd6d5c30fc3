// TODO: not built yet.
export default function SettingsPlansPage() {
  return null;
}
