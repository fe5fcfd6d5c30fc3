// TODO: not built yet.
export default function CallDroppedPopup() {
  return null;
}
