import { type ReactNode, use } from 'react';
import type { SipCall } from '#core/sip/types.ts';
import { useCanCompleteWarmTransfer } from '#core/sip/useCanCompleteWarmTransfer.ts';
import { testIds } from '#core/testIds.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { SIPCallsListItemButtonFeaturesAnswer } from '../buttons/SIPCallsListItemButtonFeaturesAnswer.tsx';
import { SIPCallsListItemButtonFeaturesCallNotes } from '../buttons/SIPCallsListItemButtonFeaturesCallNotes.tsx';
import { SIPCallsListItemButtonFeaturesDTMF } from '../buttons/SIPCallsListItemButtonFeaturesDTMF.tsx';
import { SIPCallsListItemButtonFeaturesHold } from '../buttons/SIPCallsListItemButtonFeaturesHold.tsx';
import { SIPCallsListItemButtonFeaturesMedia } from '../buttons/SIPCallsListItemButtonFeaturesMedia.tsx';
import { SIPCallsListItemButtonFeaturesReject } from '../buttons/SIPCallsListItemButtonFeaturesReject.tsx';
import { SIPCallsListItemButtonFeaturesTerminate } from '../buttons/SIPCallsListItemButtonFeaturesTerminate.tsx';
import { SIPCallsListItemButtonFeaturesTransferCall } from '../buttons/SIPCallsListItemButtonFeaturesTransferCall.tsx';
import { SIPCallsListItemButtonUIRingtone } from '../buttons/SIPCallsListItemButtonUIRingtone.tsx';
import { SIPCallsListItemButtonUIView } from '../buttons/SIPCallsListItemButtonUIView.tsx';
import { SIPCallsListItemMoreMenu } from '../buttons/SIPCallsListItemMoreMenu.tsx';
import { CallScreenPartsContext } from '../CallScreenParts.ts';
import { isCallOngoing } from '../contact-display/callProgress.ts';
import { SIPCallsListItemIconStates } from './SIPCallsListItemIconStates.tsx';
import { SIPCallsListItemInfoStates } from './SIPCallsListItemInfoStates.tsx';
import { SIPCallsListItemNotificationCallRecording } from './SIPCallsListItemNotificationCallRecording.tsx';
import { SIPCallsListItemNotificationCallWhispering } from './SIPCallsListItemNotificationCallWhispering.tsx';
import styles from './SIPCallsListItemUIDefault.module.css';

/** What differs from one kind of call to the other. */
export type CallCardSlots = {
  notification?: ReactNode;
  headerBadge?: ReactNode;
  nameLine?: ReactNode;
  footer?: ReactNode;
};

type Props = CallCardSlots & { call: SipCall; onTagsNotesClick: () => void; onTransferClick: () => void };

/** The large card, with all that can be done in a call. */
export function SIPCallsListItemUIDefault({
  call,
  notification,
  headerBadge,
  nameLine,
  footer,
  onTagsNotesClick,
  onTransferClick,
}: Props) {
  const { isUserB2B } = useUserCapabilities();
  const { playbooks } = use(CallScreenPartsContext);
  // The button that completes a transfer needs the room, so the playbooks move into the menu.
  const isTransferring = useCanCompleteWarmTransfer(call.metaData?.transferType, call.ids.webRTC);
  return (
    <div data-testid={testIds.sipCallsListItemUIDefaultRoot}>
      {notification}
      <SIPCallsListItemNotificationCallRecording call={call} />
      <SIPCallsListItemNotificationCallWhispering isCallOngoing={isCallOngoing(call.timestamps)} />

      <div className={styles.header} data-testid={testIds.sipCallsListItemUIDefaultHeader}>
        <SIPCallsListItemIconStates call={call} />
        {headerBadge}
        <SIPCallsListItemInfoStates call={call} />
        <div className={styles.view}>
          <SIPCallsListItemButtonUIRingtone call={call} />
          <SIPCallsListItemButtonUIView call={call} />
        </div>
      </div>

      <div className={styles.body} data-testid={testIds.sipCallsListItemUIDefaultBody}>
        {nameLine}
        <div className={styles.actions}>
          <div className={styles.group}>
            <SIPCallsListItemButtonFeaturesMedia call={call} />
            <SIPCallsListItemButtonFeaturesDTMF call={call} />
            {isUserB2B && playbooks && !isTransferring && (
              <playbooks.Button isCallOngoing={isCallOngoing(call.timestamps)} />
            )}
            {isUserB2B ? (
              <SIPCallsListItemMoreMenu
                call={call}
                isTransferring={isTransferring}
                onTagsNotesClick={onTagsNotesClick}
                onTransferClick={onTransferClick}
              />
            ) : (
              <SIPCallsListItemButtonFeaturesCallNotes call={call} onTagsNotesClick={onTagsNotesClick} />
            )}
          </div>
          <div className={styles.group}>
            <SIPCallsListItemButtonFeaturesTransferCall call={call} />
            <SIPCallsListItemButtonFeaturesHold call={call} />
            <SIPCallsListItemButtonFeaturesAnswer call={call} />
            <SIPCallsListItemButtonFeaturesReject call={call} />
            <SIPCallsListItemButtonFeaturesTerminate call={call} />
          </div>
        </div>
      </div>

      <div className={styles.footer} data-testid={testIds.sipCallsListItemUIDefaultFooter}>
        {footer}
      </div>
    </div>
  );
}
