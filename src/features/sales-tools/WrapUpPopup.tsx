// TODO: not built yet.
export default function WrapUpPopup() {
  return null;
}
