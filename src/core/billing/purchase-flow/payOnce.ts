import { SESSION_STORAGE_KEYS } from '../../constants/storageKeys.ts';
import { gotNoAnswer, isRequestAbortedError } from '../../http/errors.ts';
import { isAnswerLost } from '../../http/lostAnswer.ts';
import { asNumber, fieldOf } from '../../readers.ts';
import { readStoredJson } from '../../storage.ts';
import { isPaymentPending, PAYMENT_PENDING } from './paymentErrors.ts';

/** How long the service may go on with a payment on which a gateway has given up. */
const PROCESSING_MS = 60_000;

const getKey = (subject: string) => `${SESSION_STORAGE_KEYS.UNANSWERED_PAYMENT}-${subject}`;

/** Gives the note of a payment that the service has neither confirmed nor refused, or `undefined`. */
export const getUnansweredPayment = (subject: string) => readStoredJson(sessionStorage, getKey(subject));
export const forgetUnansweredPayment = (subject: string) => sessionStorage.removeItem(getKey(subject));
const noteUnansweredPayment = (subject: string, note: unknown) =>
  sessionStorage.setItem(getKey(subject), JSON.stringify(note));

const readLostAt = fieldOf('lostAt', asNumber);

/** A page that goes away while it waits cannot note when the answer got lost. The next page begins at that moment. */
const isStillProcessed = (note: unknown) => Date.now() - (readLostAt(note) ?? performance.timeOrigin) < PROCESSING_MS;

type Purchase = {
  /** Names what is paid for. It is the same from whichever page, and after a reload. */
  subject: string;
  /** What `isPaid` must know of this try later. */
  note?: object;
  pay: () => Promise<unknown>;
  /** Asks the service whether the try with this note has gone through. */
  isPaid: (note: unknown) => Promise<boolean>;
};

/**
 * Sends a payment. One whose answer is lost fails as pending, unless the service says that it has gone through. Each
 * further try asks that first, and pays only if the service knows of no payment a minute after the answer was lost.
 */
export async function payOnce({ subject, note = {}, pay, isPaid }: Purchase): Promise<void> {
  // As long as nobody can say, the payment is pending.
  const hasGoneThrough = (payment: unknown) =>
    isPaid(payment).catch((error) => {
      throw isRequestAbortedError(error) ? error : PAYMENT_PENDING;
    });

  const earlier = getUnansweredPayment(subject);
  if (earlier !== undefined) {
    if (await hasGoneThrough(earlier)) return forgetUnansweredPayment(subject);
    if (isStillProcessed(earlier)) {
      // Another reload must not begin the minute anew.
      noteUnansweredPayment(subject, { lostAt: performance.timeOrigin, ...(earlier as object) });
      throw PAYMENT_PENDING;
    }
  }

  // A payment that cannot leave this machine must not count as unanswered. The browser may be wrong about the network, so
  // a question goes first.
  if (navigator.onLine === false) {
    await isPaid(note).catch((error) => {
      if (gotNoAnswer(error)) throw error;
    });
  }

  noteUnansweredPayment(subject, note);
  try {
    await pay();
  } catch (error) {
    if (isRequestAbortedError(error)) throw error;
    if (!isAnswerLost(error) && !isPaymentPending(error)) {
      // A refusal says nothing of the earlier try.
      if (earlier === undefined) forgetUnansweredPayment(subject);
      else noteUnansweredPayment(subject, earlier);
      throw error;
    }
    noteUnansweredPayment(subject, { ...note, lostAt: Date.now() });
    if (!(await hasGoneThrough(note))) throw PAYMENT_PENDING;
  }
  forgetUnansweredPayment(subject);
}
