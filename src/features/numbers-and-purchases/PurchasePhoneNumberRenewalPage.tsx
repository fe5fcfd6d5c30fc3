import { useEffect, useState } from 'react';
import { Navigate } from 'react-router';
import { clearPurchase, restorePurchaseData } from '#core/billing/purchase/operations.ts';
import { selectPurchase } from '#core/billing/purchase/selectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { NumberRenewal } from './purchase/renewal/NumberRenewal.tsx';

export default function PurchasePhoneNumberRenewalPage() {
  const dispatch = useAppDispatch();
  const { isForbidden } = useAppSelector(selectPurchase);
  // Restoring resets the state, and the effects of children would run before it.
  const [isRestored, setIsRestored] = useState(false);

  useEffect(() => {
    dispatch(restorePurchaseData());
    setIsRestored(true);
    return () => dispatch(clearPurchase());
  }, [dispatch]);

  if (!isRestored) return null;
  return isForbidden ? <Navigate to={AppRoute.ROOT} replace /> : <NumberRenewal />;
}
