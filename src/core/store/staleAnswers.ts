import { isSameValue } from '../values.ts';

/** Lays the fields that a push has changed since a request left over those of its answer, which may be older. */
export function keepChangesSince<Item extends object, Answer extends Partial<Item>>(
  before: Item | undefined,
  now: Item | undefined,
  answer: Answer,
): Answer {
  if (!now) return answer;
  const fields = Object.keys({ ...before, ...now }) as (keyof Item)[];
  const changed = fields.filter((field) => !isSameValue(before?.[field], now[field]));
  return { ...answer, ...Object.fromEntries(changed.map((field) => [field, now[field]])) };
}

/**
 * Asks for what is to replace known records, and asks again if these have changed meanwhile: the answer may be older than
 * the change.
 */
export async function askForCurrent<Answer>(readKnown: () => unknown, ask: () => Promise<Answer>): Promise<Answer> {
  const known = readKnown();
  const answer = await ask();
  return readKnown() === known ? answer : askForCurrent(readKnown, ask);
}

/** Tells for each load of a kind whether it is still the latest. Only that one counts, whichever is answered last. */
export function createLoadOrder() {
  let latest: symbol | undefined;
  return function startLoad() {
    const load = Symbol();
    latest = load;
    return () => latest === load;
  };
}
