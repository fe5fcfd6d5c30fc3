import { type ReactNode, useEffect } from 'react';
import { useMicrophonePermissionWatcher } from '#calling/permissions/useMicrophonePermissionWatcher.ts';
import { usePlayAudioPermissionCheck } from '#calling/permissions/usePlayAudioPermissionCheck.ts';
import { useAnalyticsInit } from '#core/analytics/useAnalyticsInit.ts';
import { usePushClient } from '#core/push/usePushClient.ts';
import { captchaService } from '#core/session/captchaService.ts';
import { selectAuthenticationStatuses } from '#core/session/selectors.ts';
import { useLoginByExchangeCode } from '#core/session/useLoginByExchangeCode.ts';
import { useCallInProgressBridge } from '#core/startup/useCallInProgressBridge.ts';
import { useDesktopDeepLinks } from '#core/startup/useDesktopDeepLinks.ts';
import { useFetchNecessaryData } from '#core/startup/useFetchNecessaryData.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { useWritingBridge } from './desktop/isWriting.ts';
import { ServerErrorPage } from './errors/ServerErrorPage.tsx';
import { useActiveTab } from './watchers/useActiveTab.ts';
import { useEditionTheme } from './watchers/useEditionTheme.ts';
import { useGlobalErrorHandlers } from './watchers/useGlobalErrorHandlers.ts';
import { useKycStatusRefresh } from './watchers/useKycStatusRefresh.ts';
import { useStorageEventsSync } from './watchers/useStorageEventsSync.ts';
import { useUserGuidanceIdentify } from './watchers/useUserGuidanceIdentify.ts';
import { useWelcomeEmailSource } from './watchers/useWelcomeEmailSource.ts';

/**
 * Runs the hooks that live as long as the program, and holds its children back during a sign-in or sign-out. The order
 * of the hooks matters: the login comes first.
 *
 * Until the service has agreed to a log-out, the children are only hidden: a call goes on, with its card, which stands
 * outside them in the page.
 */
export function Watchers({ children }: { children: ReactNode }) {
  const { isLoading: isExchangingCode } = useLoginByExchangeCode();
  usePushClient();
  useMicrophonePermissionWatcher();
  usePlayAudioPermissionCheck();
  useGlobalErrorHandlers();
  useAnalyticsInit();
  useUserGuidanceIdentify();
  useActiveTab();
  const { fetchNecessaryDataStatus, isAuthenticated } = useFetchNecessaryData();
  const { statusLogout } = useAppSelector(selectAuthenticationStatuses);
  useKycStatusRefresh();
  useStorageEventsSync();
  useDesktopDeepLinks();
  useCallInProgressBridge();
  useWritingBridge();
  useWelcomeEmailSource();
  useEditionTheme();
  useEffect(() => captchaService.init(), []);

  if (fetchNecessaryDataStatus === RequestStatus.FAILED) return <ServerErrorPage />;
  const isStarting = isAuthenticated && fetchNecessaryDataStatus !== RequestStatus.SUCCEEDED;
  if (isStarting || isExchangingCode || statusLogout === RequestStatus.SUCCEEDED) return <Loading type="viewport" />;
  const isLoggingOut = statusLogout === RequestStatus.LOADING;
  return (
    <>
      {isLoggingOut && <Loading type="viewport" />}
      <div style={{ display: isLoggingOut ? 'none' : 'contents' }}>{children}</div>
    </>
  );
}
