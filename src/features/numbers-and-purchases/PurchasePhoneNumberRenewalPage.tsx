// TODO: not built yet.
export default function PurchasePhoneNumberRenewalPage() {
  return null;
}
