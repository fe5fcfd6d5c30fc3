// TODO: not built yet.
export default function ModalCategorySchedulingEdit() {
  return null;
}
