// TODO: not built yet.
export default function ModalCategorySchedulingPaywall() {
  return null;
}
