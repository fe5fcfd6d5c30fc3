// TODO: not built yet.
export default function PreCallPopup() {
  return null;
}
