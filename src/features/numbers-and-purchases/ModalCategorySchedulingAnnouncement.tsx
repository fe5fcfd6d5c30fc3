// TODO: not built yet.
export default function ModalCategorySchedulingAnnouncement() {
  return null;
}
