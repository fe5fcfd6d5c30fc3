// TODO: not built yet.
export default function PowerDialerPage() {
  return null;
}
