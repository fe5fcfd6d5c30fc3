import { type ReactNode, useEffect } from 'react';
import { useAnalyticsInit } from '#core/analytics/useAnalyticsInit.ts';
import { usePushClient } from '#core/push/usePushClient.ts';
import { captchaService } from '#core/session/captchaService.ts';
import { useLoginByExchangeCode } from '#core/session/useLoginByExchangeCode.ts';
import { useCallInProgressBridge } from '#core/startup/useCallInProgressBridge.ts';
import { useDesktopDeepLinks } from '#core/startup/useDesktopDeepLinks.ts';
import { useFetchNecessaryData } from '#core/startup/useFetchNecessaryData.ts';
import { useWelcomeEmailSource } from './useWelcomeEmailSource.ts';

/** Runs what goes on for as long as the program does, whatever it shows. The order counts: a login comes first. */
export function Watchers({ children }: { children: ReactNode }) {
  useLoginByExchangeCode();
  usePushClient();
  useAnalyticsInit();
  useFetchNecessaryData();
  useDesktopDeepLinks();
  useCallInProgressBridge();
  useWelcomeEmailSource();
  useEffect(() => captchaService.init(), []);
  return children;
}
