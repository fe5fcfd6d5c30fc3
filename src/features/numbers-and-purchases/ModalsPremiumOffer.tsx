// TODO: not built yet.
export default function ModalsPremiumOffer() {
  return null;
}
