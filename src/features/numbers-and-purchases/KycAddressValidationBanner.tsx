// TODO: not built yet.
export function KycAddressValidationBanner() {
  return null;
}
