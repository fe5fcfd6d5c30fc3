/*
 * Warns that sound is held back, with a text chosen by what ran into it: a manual check or an
 * incoming call. Status and source come from the store, and a click in the document sets the
 * status to dismissed, which takes the bar away.
 */
import { useEffect } from 'react';
import { FormattedMessage } from 'react-intl';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import { selectPlayAudioPermission } from '#core/interface/browser-permissions/selectors.ts';
import {
  PlayAudioPermissionStatus,
  type PlayAudioPromptSource,
  setPlayAudioPermission,
} from '#core/interface/browser-permissions/state.ts';
import { selectIsActiveTab } from '#core/interface/browser-tabs/selectors.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Banner } from './Banner.tsx';

const TEXTS: Record<PlayAudioPromptSource, MessageId> = {
  MANUAL_CHECK: 'Layouts.InfoBar.PermissionToPlayAudio.error_after_manual_check',
  INCOMING_CALL: 'Layouts.InfoBar.PermissionToPlayAudio.error_after_incoming_call',
};

/** A page may play no sound before the user has clicked in it, so a click is all that it asks for. */
export function InfoBannerAudioPlaybackPermission() {
  const dispatch = useAppDispatch();
  const { status, source } = useAppSelector(selectPlayAudioPermission);
  const isActiveTab = useAppSelector(selectIsActiveTab);
  const isKycBlocked = useAppSelector(selectIsKycBlocked);

  // Listening on the document lets a click outside the bar count too. The cleanup removes the
  // listener if the component goes before a click.
  useEffect(() => {
    const onClick = () => dispatch(setPlayAudioPermission({ status: PlayAudioPermissionStatus.DISMISSED }));
    document.addEventListener('click', onClick, { once: true });
    return () => document.removeEventListener('click', onClick);
  }, [dispatch]);

  // The bar needs a prompt status, a source, the active tab and no KYC block. The source check
  // also narrows the type for the lookup in TEXTS.
  if (status !== PlayAudioPermissionStatus.PROMPT || !source || !isActiveTab || isKycBlocked) return null;
  return (
    <Banner colorScheme="warning">
      <FormattedMessage id={TEXTS[source]} />
    </Banner>
  );
}
