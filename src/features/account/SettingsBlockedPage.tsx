// TODO: not built yet.
export default function SettingsBlockedPage() {
  return null;
}
