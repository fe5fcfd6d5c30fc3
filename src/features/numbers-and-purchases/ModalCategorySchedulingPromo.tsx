// TODO: not built yet.
export default function ModalCategorySchedulingPromo() {
  return null;
}
