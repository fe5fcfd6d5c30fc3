import { useEffect } from 'react';
import { PageEmptyStateCore } from '#components/page-kit/PageEmptyStateCore.tsx';
import { PageEmptyStateType } from '#components/page-kit/PageEmptyStateType.ts';
import { useWindowFocus } from '#core/interface/useWindowFocus.ts';
import { translate } from '#core/intl.ts';
import { selectMessagesStatuses } from '#core/messages/selectors.ts';
import { setDeleteThreadStatus } from '#core/messages/state.ts';
import { activateThread, loadThreads, readOpenThread } from '#core/messages/threads/operations.ts';
import { selectThreadsStatuses, selectVisibleThreads } from '#core/messages/threads/selectors.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { useCategoryMessagingCapabilities } from '#features/numbers-and-purchases/useCategoryMessagingCapabilities.ts';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { MessagesThreads } from './messages/list/MessagesThreads.tsx';
import { MessagesInfo } from './messages/thread/MessagesInfo.tsx';
import { CommunicationPage } from './page/CommunicationPage.tsx';

export default function MessagesPage() {
  const dispatch = useAppDispatch();
  const { canAnyOfCategoriesSendSMS } = useCategoryMessagingCapabilities();
  const hasThreads = useAppSelector((state) => selectVisibleThreads(state).length > 0);
  const status = useAppSelector(selectThreadsStatuses).fetchThreads;
  const hasFocus = useWindowFocus();
  const deleteStatus = useAppSelector((state) => selectMessagesStatuses(state).deleteThreadMessages);

  useEffect(() => {
    if (status === RequestStatus.IDLE) void dispatch(loadThreads());
  }, [dispatch, status]);

  useEffect(() => {
    if (deleteStatus !== RequestStatus.SUCCEEDED) return;
    dispatch(setDeleteThreadStatus(RequestStatus.IDLE));
    dispatch(activateThread(''));
    showSuccessToast({ message: translate('Messages.Notifications.delete_thread_success_description') });
  }, [dispatch, deleteStatus]);

  useEffect(() => {
    if (hasFocus) dispatch(readOpenThread());
  }, [dispatch, hasFocus]);

  useEffect(() => () => dispatch(activateThread('')), [dispatch]);

  return (
    <CommunicationPage
      titleId="SubHeader.Common.messages"
      status={status}
      hasItems={hasThreads}
      onRetry={() => void dispatch(loadThreads())}
      unavailableState={
        !canAnyOfCategoriesSendSMS && <PageEmptyStateCore type={PageEmptyStateType.MESSAGES_LANDLINE_NUMBERS} />
      }
      emptyState={<PageEmptyStateMessages />}
      list={<MessagesThreads />}
      details={<MessagesInfo />}
    />
  );
}

function PageEmptyStateMessages() {
  const { isUserB2B, isUserPremium, canUserSendSMS } = useUserCapabilities();
  return (
    <PageEmptyStateCore
      type={PageEmptyStateType.MESSAGES}
      isUserB2B={isUserB2B}
      isUserPremium={isUserPremium}
      hasButton={canUserSendSMS}
      buttonOnClick={() => void showModal(ModalId.NEW_THREAD, {})}
    />
  );
}
