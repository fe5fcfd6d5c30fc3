import type { SipCall } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { SIPCallsListItemButtonUIRingtone } from '../buttons/SIPCallsListItemButtonUIRingtone.tsx';
import { SIPCallsListItemButtonUIView } from '../buttons/SIPCallsListItemButtonUIView.tsx';
import { isCallOngoing } from '../contact-display/callProgress.ts';
import { SIPCallsListItemIconStates } from './SIPCallsListItemIconStates.tsx';
import { SIPCallsListItemInfoContact } from './SIPCallsListItemInfoContact.tsx';
import { SIPCallsListItemInfoStates } from './SIPCallsListItemInfoStates.tsx';
import styles from './SIPCallsListItemUIMinimized.module.css';

/** The small card: one row with the other party and the elapsed time. */
export const SIPCallsListItemUIMinimized = ({ call }: { call: SipCall }) => (
  <div className={styles.row} data-testid={testIds.sipCallsListItemUIMinimizedRoot}>
    <SIPCallsListItemButtonUIRingtone call={call} />
    <SIPCallsListItemIconStates call={call} />
    <SIPCallsListItemInfoStates call={call} />
    <div className={styles.contact}>
      <SIPCallsListItemInfoContact
        statusView={call.statuses.view}
        idCategoryLocal={call.ids.categoryLocal}
        phoneNumberRemote={call.phoneNumbers.remote}
        isCallOngoing={isCallOngoing(call.timestamps)}
      />
    </div>
    <SIPCallsListItemButtonUIView call={call} />
  </div>
);
