import { useLayoutEffect } from 'react';
import { setInitiateCallTransferStatus } from '#core/sip/actions.ts';
import { setCallTransferModalStatus } from '#core/sip/callRecords.ts';
import { selectInitiateCallTransferStatus } from '#core/sip/selectors.ts';
import { CallTransferModalStatus, type SipCall } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** The dialog in which the user hands a call on. It closes when the transfer has begun. */
export function useTransferDialog({ ids, statuses }: SipCall) {
  const dispatch = useAppDispatch();
  const { transaction: propCallIdTransaction } = ids;
  const isOpen = statuses.modalCallTransfer === CallTransferModalStatus.OPENED;
  const hasSucceeded = useAppSelector(selectInitiateCallTransferStatus) === RequestStatus.SUCCEEDED;

  useLayoutEffect(() => {
    if (!isOpen || !hasSucceeded) return;
    const propCallStatusModalCallTransfer = CallTransferModalStatus.CLOSED;
    dispatch(setCallTransferModalStatus({ propCallIdTransaction, propCallStatusModalCallTransfer }));
    dispatch(setInitiateCallTransferStatus(RequestStatus.IDLE));
  }, [isOpen, hasSucceeded, dispatch, propCallIdTransaction]);

  return {
    openTransferDialog() {
      // A dialog that was left while its request ran may have succeeded since. That would close this one at once.
      dispatch(setInitiateCallTransferStatus(RequestStatus.IDLE));
      const propCallStatusModalCallTransfer = CallTransferModalStatus.OPENED;
      dispatch(setCallTransferModalStatus({ propCallIdTransaction, propCallStatusModalCallTransfer }));
    },
  };
}
