import { isObject, isSameValue } from '../values.ts';
import { gotNoAnswer, HttpStatus, isRequestAbortedError } from './errors.ts';

/** An unreadable answer, and a gateway that got none itself, do not say what the service did. */
const INCONCLUSIVE_STATUSES: unknown[] = [HttpStatus.SUCCESS, 502, 504];

/** Tells whether the service may have carried out a request although it failed. */
export const isAnswerLost = (error: unknown): boolean =>
  isObject(error) &&
  !isRequestAbortedError(error) &&
  (gotNoAnswer(error) || INCONCLUSIVE_STATUSES.includes(error.status));

/** Gives the `invalidatesTags` of a change: what to read again, unless the service has refused the change. */
export const unlessRefused = <Tag>(error: unknown, tags: Tag[]): Tag[] => (error && !isAnswerLost(error) ? [] : tags);

let loadMissedPushes = async (): Promise<void> => {};

/** Sets the function that fetches missed pushes. They tell whether the service has carried out an unanswered request. */
export function setMissedPushesLoader(load: () => Promise<void>): void {
  loadMissedPushes = load;
}

/**
 * Waits for a request that changes something. A lost answer is no failure if the change is done: a push tells of it, or
 * the service does when `isDone` asks.
 */
export async function awaitChange(request: Promise<unknown>, isDone: () => boolean | Promise<boolean>): Promise<void> {
  try {
    await request;
  } catch (error) {
    if (!isAnswerLost(error)) throw error;
    await loadMissedPushes();
    if (!(await isDone())) throw error;
  }
}

/** Sends a request again if its answer is lost. It must do no harm when the service carries it out twice. */
export async function repeatIfLost<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    if (!isAnswerLost(error)) throw error;
    return send();
  }
}

type Search<Made> = () => Made | undefined | Promise<Made | undefined>;
type LostTry<Made> = { content: unknown; findMade: Search<Made> };

const lostTries = new WeakMap<object, LostTry<unknown>>();

type Creation<Made> = {
  /** What stays the same through all tries: the form, the draft or the file. */
  source: object;
  content: unknown;
  create: () => Promise<Made>;
  /** Finds what this try has made: the push of it, or where none comes, its record in a list that is read anew. */
  findMade: Search<Made>;
  /** Takes over where an earlier try has made the thing, and the user has changed the content since. */
  change?: (made: Made) => Promise<Made>;
};

/**
 * Sends a request that makes something new, such as a message. If its answer is lost, what it has made stands in for
 * it: at once, or at the next try, which then sends nothing.
 */
export async function createOnce<Made>({ source, content, create, findMade, change }: Creation<Made>): Promise<Made> {
  const earlier = lostTries.get(source) as LostTry<Made> | undefined;
  const isSameAsEarlier = earlier !== undefined && isSameValue(earlier.content, content);
  const made = await earlier?.findMade();
  if (made && isSameAsEarlier) return made;
  if (made && change) return change(made);
  try {
    return await create();
  } catch (error) {
    if (!isAnswerLost(error)) throw error;
    await loadMissedPushes();
    const found = await findMade();
    if (found) return found;
    if (!isSameAsEarlier) lostTries.set(source, { content, findMade });
    throw error;
  }
}
