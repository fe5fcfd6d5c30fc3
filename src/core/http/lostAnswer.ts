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

let loadMissedPushes = async (): Promise<boolean> => true;

/**
 * Sets the function that fetches missed pushes, and tells whether it could. The pushes show whether the service has
 * carried out an unanswered request.
 */
export function setMissedPushesLoader(load: () => Promise<boolean>): void {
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

type Search<Made> = () => Promise<Made | undefined>;
type LostTry<Made> = { content: unknown; findMade: Search<Made>; error: unknown };

const lostTries = new WeakMap<object, LostTry<unknown>>();

type Creation<Made> = {
  /** What stays the same through all tries: the form, the draft or the file. */
  source: object;
  content: unknown;
  create: () => Promise<Made>;
  /**
   * Finds what this try has made: the push of it, or where none comes, its record in a list that is read anew. It rejects
   * if the list cannot be read.
   */
  findMade: Search<Made>;
  /** Takes over where an earlier try has made the thing, and the user has changed the content since. */
  change?: (made: Made) => Promise<Made>;
};

/** Gives what a try without an answer has made. Rejects with its error as long as that cannot be found out. */
async function findMadeBy<Made>({ findMade, error }: LostTry<Made>): Promise<Made | undefined> {
  const isUpToDate = await loadMissedPushes();
  const made = await findMade().catch(() => Promise.reject(error));
  if (!made && !isUpToDate) throw error;
  return made;
}

/**
 * Sends a request that makes something new, such as a message. If its answer is lost, what it has made stands in for
 * it: at once, or at the next try, which sends nothing until it knows that there is none yet.
 */
export async function createOnce<Made>({ source, content, create, findMade, change }: Creation<Made>): Promise<Made> {
  const earlier = lostTries.get(source) as LostTry<Made> | undefined;
  const isSameAsEarlier = earlier !== undefined && isSameValue(earlier.content, content);
  const made = earlier && (await findMadeBy(earlier));
  if (made && isSameAsEarlier) return made;
  if (made && change) return change(made);
  try {
    return await create();
  } catch (error) {
    if (!isAnswerLost(error)) throw error;
    const lostTry = isSameAsEarlier ? earlier : { content, findMade, error };
    lostTries.set(source, lostTry);
    const found = await findMadeBy(lostTry);
    if (found) return found;
    throw error;
  }
}
