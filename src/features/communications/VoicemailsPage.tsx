import { useEffect } from 'react';
import { PageEmptyStateCore } from '#components/page-kit/PageEmptyStateCore.tsx';
import { PageEmptyStateType } from '#components/page-kit/PageEmptyStateType.ts';
import { translate } from '#core/intl.ts';
import {
  selectActiveVoicemail,
  selectVisibleVoicemails,
  selectVoicemailsStatuses,
} from '#core/messages/voicemails/selectors.ts';
import { setActiveVoicemailId, setDeleteVoicemailsStatus } from '#core/messages/voicemails/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { CommunicationPage } from './page/CommunicationPage.tsx';
import { loadNextVoicemails } from './voicemails/loadNextVoicemails.ts';
import { VoicemailsInfoMain } from './voicemails/VoicemailsInfoMain.tsx';
import { VoicemailsListMain } from './voicemails/VoicemailsListMain.tsx';

export default function VoicemailsPage() {
  const dispatch = useAppDispatch();
  const { isUserB2B, isUserPremium } = useUserCapabilities();
  const hasVoicemails = useAppSelector((state) => selectVisibleVoicemails(state).length > 0);
  const hasSelection = useAppSelector((state) => selectActiveVoicemail(state) !== undefined);
  const { fetchVoicemails: status, deleteVoicemails: deleteStatus } = useAppSelector(selectVoicemailsStatuses);

  useEffect(() => {
    if (status === RequestStatus.IDLE) dispatch(loadNextVoicemails());
  }, [dispatch, status]);

  useEffect(() => {
    if (deleteStatus !== RequestStatus.SUCCEEDED) return;
    dispatch(setDeleteVoicemailsStatus(RequestStatus.IDLE));
    // Another voicemail may have been selected meanwhile, and goes on playing.
    if (!hasSelection) dispatch(setActiveVoicemailId(''));
    showSuccessToast({ message: translate('VoicemailsPage.Notifications.delete_voicemail_success_message') });
  }, [dispatch, deleteStatus, hasSelection]);

  useEffect(() => () => void dispatch(setActiveVoicemailId('')), [dispatch]);

  return (
    <CommunicationPage
      titleId="SubHeader.Common.voicemails"
      status={status}
      hasItems={hasVoicemails}
      onRetry={() => dispatch(loadNextVoicemails())}
      emptyState={
        <PageEmptyStateCore type={PageEmptyStateType.VOICEMAILS} isUserB2B={isUserB2B} isUserPremium={isUserPremium} />
      }
      list={<VoicemailsListMain />}
      details={<VoicemailsInfoMain />}
    />
  );
}
