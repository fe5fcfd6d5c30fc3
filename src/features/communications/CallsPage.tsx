import { useEffect } from 'react';
import { loadCallLogs } from '#core/calls/operations.ts';
import {
  selectActiveCallLog,
  selectCallLogs,
  selectCallLogsStatuses,
  selectUnseenCallsCount,
} from '#core/calls/selectors.ts';
import { setActiveCallLogId, setAllCallLogsAsSeen, setDeleteCallLogStatus } from '#core/calls/state.ts';
import { useWindowFocus } from '#core/interface/useWindowFocus.ts';
import { translate } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { CallsInfoMain } from './call-details/CallsInfoMain.tsx';
import { CallsListMain } from './call-history/CallsListMain.tsx';
import { PageEmptyStateCalls, PageUnFocusedStateCalls } from './call-history/pageStates.tsx';
import { CommunicationPage } from './page/CommunicationPage.tsx';

/** The call history. Its first page is loaded after the login, the others when the list's end comes into view. */
export default function CallsPage() {
  const dispatch = useAppDispatch();
  const { fetchCallLogs, deleteCallLog } = useAppSelector(selectCallLogsStatuses);
  const hasCalls = useAppSelector((state) => selectCallLogs(state).length > 0);
  const unseenCount = useAppSelector(selectUnseenCallsCount);
  const selectedCallLog = useAppSelector(selectActiveCallLog);
  const hasFocus = useWindowFocus();

  // The window may be hidden, and then only its badge tells of a missed call.
  useEffect(() => {
    if (hasFocus && fetchCallLogs === RequestStatus.SUCCEEDED && unseenCount > 0) dispatch(setAllCallLogsAsSeen());
  }, [dispatch, hasFocus, fetchCallLogs, unseenCount]);

  useEffect(() => {
    if (deleteCallLog !== RequestStatus.SUCCEEDED) return;
    dispatch(setDeleteCallLogStatus(RequestStatus.IDLE));
    showSuccessToast({ message: translate('CallsPage.Notifications.delete_call_log_success_message') });
  }, [dispatch, deleteCallLog]);

  useEffect(() => () => void dispatch(setActiveCallLogId('')), [dispatch]);

  return (
    <CommunicationPage
      titleId="SubHeader.Common.calls"
      status={fetchCallLogs}
      hasItems={hasCalls}
      onRetry={() => dispatch(loadCallLogs())}
      emptyState={<PageEmptyStateCalls />}
      list={<CallsListMain />}
      details={
        selectedCallLog ? (
          <CallsInfoMain key={selectedCallLog.id} callLog={selectedCallLog} />
        ) : (
          <PageUnFocusedStateCalls />
        )
      }
    />
  );
}
