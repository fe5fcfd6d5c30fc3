/*
 * Tells the user that the program has no microphone, and offers a button where the browser can
 * still ask. It weighs two sources: the permission in the store, and the browser's own answer,
 * which is queried when the store says denied and again after a request from the button.
 */
import { useCallback, useEffect, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { requestMicrophonePermission } from '#calling/permissions/microphonePermission.ts';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import { isSafari } from '#core/interface/browser.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { selectIsActiveTab } from '#core/interface/browser-tabs/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { Banner } from './Banner.tsx';

export function InfoBannerMicrophonePermission() {
  const dispatch = useAppDispatch();
  const isRefused = useAppSelector(selectMicrophonePermission) === 'denied';
  const isActiveTab = useAppSelector(selectIsActiveTab);
  const isKycBlocked = useAppSelector(selectIsKycBlocked);
  // Undefined until a query succeeds. The bar can already show by then, but without its button,
  // which needs the answer prompt.
  const [platformPermission, setPlatformPermission] = useState<PermissionState>();

  const lookAtPlatform = useCallback(async () => {
    try {
      const { state } = await navigator.permissions.query({ name: 'microphone' });
      setPlatformPermission(state);
    } catch {
      // What was known before still holds.
    }
  }, []);
  // The user can also take the permission back while the program runs.
  useEffect(() => {
    if (isRefused) void lookAtPlatform();
  }, [isRefused, lookAtPlatform]);

  const askForMicrophone = async () => {
    await requestMicrophonePermission(dispatch);
    // The query has to wait for the request, or it would report the state from before the user's
    // answer.
    await lookAtPlatform();
  };

  // A granted answer from the browser hides the bar even while the store still says denied.
  if (!isRefused || platformPermission === 'granted' || !isActiveTab || isKycBlocked) return null;
  return (
    <Banner colorScheme="warning">
      <FormattedMessage id="Layouts.InfoBar.microphone_permission" />
      {platformPermission === 'prompt' && !isSafari() && (
        <Button
          size="small"
          variant="outline"
          colorScheme="warning"
          testId="infobar-microphone-permission-grant-now-btn"
          onClick={askForMicrophone}
        >
          <FormattedMessage id="Layouts.InfoBar.microphone_permission_grant_now_btn" />
        </Button>
      )}
    </Banner>
  );
}
