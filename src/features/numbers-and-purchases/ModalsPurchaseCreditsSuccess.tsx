// TODO: not built yet.
export default function ModalsPurchaseCreditsSuccess() {
  return null;
}
