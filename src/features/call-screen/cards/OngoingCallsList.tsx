import { useEffect } from 'react';
import { selectTransferableCallsById } from '#core/sip/selectors.ts';
import type { SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { ModalsCallTransfer } from '../transfer/ModalsCallTransfer.tsx';
import styles from './OngoingCallsList.module.css';
import { SIPCallsListItemByKind } from './SIPCallsListItemByKind.tsx';
import { closeTagsNotesPopupOf } from './tagsNotesPopup.ts';
import { useMisplacedHangUps } from './useMisplacedHangUps.ts';

export const OngoingCallsList = ({ calls }: { calls: SipCall[] }) => (
  <div
    className={styles.list}
    data-testid={testIds.sipCallsListStackableListOngoingCallsList}
    onClickCapture={useMisplacedHangUps(calls.at(-1)?.ids.transaction)}
  >
    {calls.map((call) => (
      <OngoingCall key={call.ids.transaction} call={call} />
    ))}
  </div>
);

/** A call; during a transfer also the party who waits meanwhile. */
function OngoingCall({ call }: { call: SipCall }) {
  const dispatch = useAppDispatch();
  const { callIdentifier } = call.ids;
  const waitingParty = useAppSelector((state) => selectTransferableCallsById(state)[callIdentifier]);
  useEffect(() => () => void dispatch(closeTagsNotesPopupOf(callIdentifier)), [dispatch, callIdentifier]);

  return (
    <>
      {/* The key mounts a new card when the parties swap places in a transfer. */}
      <SIPCallsListItemByKind key={call.metaData?.transferType} data={call} />
      {waitingParty && <SIPCallsListItemByKind data={waitingParty} />}
      <ModalsCallTransfer callData={call} />
    </>
  );
}
