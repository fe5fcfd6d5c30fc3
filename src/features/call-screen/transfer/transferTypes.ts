import type { MessageId } from '#core/intl.ts';

export const TransferType = {
  /** The call goes to the other person at once. */
  COLD: 'cold',
  /** The user speaks with the other person first. */
  WARM: 'warm',
} as const;
export type TransferType = (typeof TransferType)[keyof typeof TransferType];

export const TransferError = { GENERIC: 'GENERIC', INVALID_NUMBER: 'INVALID_NUMBER' } as const;
export type TransferError = (typeof TransferError)[keyof typeof TransferError];

export const TRANSFER_ERROR_MESSAGE_IDS: Record<TransferError, MessageId> = {
  [TransferError.GENERIC]: 'Modals.CallTransferring.error_generic',
  [TransferError.INVALID_NUMBER]: 'Modals.CallTransferring.error_invalid_number',
};
