// TODO: not built yet.
export default function ModalCategorySchedulingSummary() {
  return null;
}
