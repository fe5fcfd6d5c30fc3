import { useEffect } from 'react';
import { takeActiveTab } from '#core/interface/browser-tabs/operations.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { useAppDispatch } from '#core/store/hooks.ts';

/** Makes the window that had the focus last the active one, which alone rings and notifies. */
export function useActiveTab(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const onFocus = () => {
      if (isLoggedIn()) dispatch(takeActiveTab());
    };
    window.addEventListener('focus', onFocus);
    return () => window.removeEventListener('focus', onFocus);
  }, [dispatch]);
}
