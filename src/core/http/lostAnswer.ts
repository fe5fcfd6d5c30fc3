import { gotNoAnswer, isRequestAbortedError } from './errors.ts';
import { UNREADABLE_ANSWER } from './readAnswer.ts';

/** Tells whether the service may have carried out a request although it failed. */
export const isAnswerLost = (error: unknown): boolean =>
  (gotNoAnswer(error) && !isRequestAbortedError(error)) || error === UNREADABLE_ANSWER;

/** Waits for a request that changes something. A lost answer is no failure if a push has confirmed the change by then. */
export async function awaitChange(request: Promise<unknown>, isPushed: () => boolean): Promise<void> {
  try {
    await request;
  } catch (error) {
    if (!(isAnswerLost(error) && isPushed())) throw error;
  }
}
