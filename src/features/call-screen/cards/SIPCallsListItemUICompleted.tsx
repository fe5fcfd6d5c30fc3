import { FormattedMessage } from 'react-intl';
import { setCallDetailsModalStatus } from '#core/sip/callRecords.ts';
import { CallDetailsModalStatus, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { useSIPCallActions } from '../call-actions/useSIPCallActions.ts';
import { SIPCallsListItemInfoContact } from './SIPCallsListItemInfoContact.tsx';
import styles from './SIPCallsListItemUICompleted.module.css';

/** The card of an ended call, which leads to its tags and note. */
export function SIPCallsListItemUICompleted({ call }: { call: SipCall }) {
  const dispatch = useAppDispatch();
  const { sipCallDismiss } = useSIPCallActions();
  const openDetails = () =>
    dispatch(
      setCallDetailsModalStatus({
        propCallIdTransaction: call.ids.transaction,
        propCallStatusModalCallDetails: CallDetailsModalStatus.OPENED,
      }),
    );

  return (
    <div className={styles.card} data-testid={testIds.sipCallsListItemUICompletedRoot}>
      <p className={styles.label}>
        <FormattedMessage id="SIP.Calls.UI.state_call_ended" />
      </p>
      <div className={styles.actions}>
        <button
          type="button"
          className={styles.action}
          data-testid={testIds.sipCallsListItemUICompletedButtonMore}
          onClick={openDetails}
        >
          <FormattedMessage id="SIP.Calls.UI.button_more_info" />
        </button>
        <span className={styles.divider} />
        <button
          type="button"
          className={styles.action}
          data-testid={testIds.sipCallsListItemUICompletedButtonDismiss}
          onClick={() => sipCallDismiss({ idWebRTC: call.ids.webRTC })}
        >
          <FormattedMessage id="SIP.Calls.UI.button_dismiss" />
        </button>
      </div>
      <div className={styles.contact}>
        <SIPCallsListItemInfoContact
          statusView={call.statuses.view}
          idCategoryLocal={call.ids.categoryLocal}
          phoneNumberRemote={call.phoneNumbers.remote}
        />
      </div>
    </div>
  );
}
