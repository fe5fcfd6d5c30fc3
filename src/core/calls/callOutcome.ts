import type { CallLog } from './types.ts';

const FRAUD_STATUSES = ['FRAUD', 'FRAUD_ROBOTCALL', 'FRAUD_WANGIRI'];

/** An incoming call that no person answered, though a voicemail or a voice menu may have. */
export const isMissedCall = ({ incoming, duration, status }: Pick<CallLog, 'incoming' | 'duration' | 'status'>) =>
  incoming && (duration === 0 || status === 'IVR' || status === 'VMS');

/** A missed call to a greeting, which everyone behind the greeting could have answered. */
export const isMissedGreetingCall = (callLog: CallLog) => {
  const { greetingNumber, answeredUserName, answeredPhoneNumber } = callLog.greeting;
  return Boolean(greetingNumber) && isMissedCall(callLog) && !answeredUserName && !answeredPhoneNumber;
};

export const isFraudCall = ({ status }: Pick<CallLog, 'status'>) => FRAUD_STATUSES.includes(status);
