// TODO: not built yet.
export default function SettingsPlaybooks() {
  return null;
}
