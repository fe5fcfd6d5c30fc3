// TODO: not built yet.
export default function ModalsPurchaseCredits() {
  return null;
}
