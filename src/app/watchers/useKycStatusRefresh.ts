import { kycApi } from '#core/categories/kycApi.ts';
import { selectIsKycPending } from '#core/categories/kycSelectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/** Nothing tells when an account is validated. One that waits for it asks when the user comes back to the window. */
export function useKycStatusRefresh(): void {
  const isPending = useAppSelector(selectIsKycPending);
  kycApi.endpoints.getKycStatusData.useQuerySubscription(undefined, { skip: !isPending, refetchOnFocus: true });
}
