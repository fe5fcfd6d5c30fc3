import { useEffect } from 'react';
import { isSessionLost } from '#core/http/lostSession.ts';
import { awaitEndOfActiveTab, holdTabLock, isOtherTabActive } from '#core/interface/browser-tabs/activeTab.ts';
import { refreshActiveTab, takeActiveTab } from '#core/interface/browser-tabs/operations.ts';
import { selectIsActiveTab } from '#core/interface/browser-tabs/selectors.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { AppThunk } from '#core/store/types.ts';

/** A window whose user has signed out elsewhere leaves the role to those of the next one. */
const takeActiveTabOfUser = (): AppThunk<Promise<void>> => async (dispatch) => {
  await holdTabLock();
  if (isLoggedIn() && !isSessionLost()) dispatch(takeActiveTab());
};

/** A window that loads in the background leaves the role to the one that has it. */
const takeActiveTabAtStart = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (document.hasFocus() || !(await isOtherTabActive())) await dispatch(takeActiveTabOfUser());
  else dispatch(refreshActiveTab());
};

/**
 * Makes the window in which the user works, the one that had the focus last, the active one, which alone places calls,
 * rings and notifies. When that window is gone, another one takes its place.
 */
export function useActiveTab(): void {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(selectIsActiveTab);
  const isSignedIn = useAppSelector(selectAuthenticationStatuses).statusLogin === RequestStatus.SUCCEEDED;

  useEffect(() => {
    if (!isSignedIn) return;
    void dispatch(takeActiveTabAtStart());
    const take = () => void dispatch(takeActiveTabOfUser());
    window.addEventListener('focus', take);
    return () => window.removeEventListener('focus', take);
  }, [isSignedIn, dispatch]);

  useEffect(() => {
    if (!isSignedIn || isActive) return;
    const waiting = new AbortController();
    awaitEndOfActiveTab(() => dispatch(takeActiveTabOfUser()), waiting.signal).catch(() => {});
    return () => waiting.abort();
  }, [isSignedIn, isActive, dispatch]);
}
