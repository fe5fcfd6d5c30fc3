// TODO: not built yet.
export default function ModalConfirmAddress() {
  return null;
}
