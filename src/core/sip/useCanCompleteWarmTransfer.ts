import { useAppSelector } from '../store/hooks.ts';
import { selectActiveTransfereeCall } from './selectors.ts';
import type { CallTransferRole } from './types.ts';

/** Whether the person who is to take over has answered. True for both calls of the transfer: they share the session. */
export const useCanCompleteWarmTransfer = (transferType: CallTransferRole | undefined, idWebRTC: string): boolean =>
  useAppSelector((state) => transferType !== undefined && selectActiveTransfereeCall(idWebRTC)(state) !== undefined);
