import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { isRequestAbortedError } from '../../http/errors.ts';
import { readStoredJson } from '../../storage.ts';
import { isPaymentPending } from './paymentErrors.ts';

const getKey = (subject: string) => `${SESSION_STORAGE_KEYS.UNANSWERED_PAYMENT}-${subject}`;

/** Gives the note of a payment that the service has neither confirmed nor refused, or `undefined`. */
export const getUnansweredPayment = (subject: string) => readStoredJson(sessionStorage, getKey(subject));
export const forgetUnansweredPayment = (subject: string) => sessionStorage.removeItem(getKey(subject));
const noteUnansweredPayment = (subject: string, note: unknown) =>
  sessionStorage.setItem(getKey(subject), JSON.stringify(note));

type Purchase = {
  /** Names what is paid for. It is the same from whichever page, and after a reload. */
  subject: string;
  /** What `isPaid` must know of this try later. */
  note?: unknown;
  pay: () => Promise<unknown>;
  /** Asks the service whether the try with this note has gone through. */
  isPaid: (note: unknown) => Promise<boolean>;
};

/**
 * Sends a payment. Until it is answered, every further try first asks whether it has gone through, and pays nothing if
 * it has, or if that cannot be found out.
 */
export async function payOnce({ subject, note = true, pay, isPaid }: Purchase): Promise<void> {
  const earlier = getUnansweredPayment(subject);
  if (earlier === undefined || !(await isPaid(earlier))) {
    noteUnansweredPayment(subject, note);
    try {
      await pay();
    } catch (error) {
      if (isRequestAbortedError(error)) throw error;
      if (!isPaymentPending(error)) {
        // A refusal says nothing of the earlier try.
        if (earlier === undefined) forgetUnansweredPayment(subject);
        else noteUnansweredPayment(subject, earlier);
        throw error;
      }
      if (!(await isPaid(note).catch(() => false))) throw error;
    }
  }
  forgetUnansweredPayment(subject);
}
