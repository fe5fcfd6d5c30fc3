// TODO: not built yet.
export default function SettingsSecurityPage() {
  return null;
}
