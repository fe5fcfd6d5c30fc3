// TODO: not built yet.
export default function SettingsPreferencesPage() {
  return null;
}
