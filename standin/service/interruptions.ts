import { matchesName, type Refusal, type RequestName } from './requests.ts';

/** Thrown to break the connection in the middle of the answer. */
export class ConnectionCut extends Error {}

type Interruption = (answer: () => Promise<Response>) => Promise<Response>;

function createSignal() {
  let fire = () => {};
  const fired = new Promise<void>((resolve) => {
    fire = resolve;
  });
  return { fire, fired };
}

/** The faults that a test has queued. Each one applies to one request of its name, in the order given. */
export class Interruptions {
  readonly #waiting: { name: RequestName; interruption: Interruption }[] = [];

  /** The next such request is refused, and changes nothing. */
  failNext(name: RequestName, refusal: Refusal) {
    this.#add(name, () => Promise.reject(refusal));
  }

  /** The next such request is not carried out, and gets this answer, as from a gateway or a damaged service. */
  answerNext(name: RequestName, answer: Response) {
    this.#add(name, () => Promise.resolve(answer));
  }

  /** The next such request is carried out, but the connection breaks after the first byte of its answer. */
  cutNext(name: RequestName) {
    this.#add(name, async (answer) => {
      await answer();
      throw new ConnectionCut();
    });
  }

  /** The next such request is carried out at once, and answered after `release` or broken off by `cut`; else it hangs. */
  holdNext(name: RequestName) {
    const arrived = createSignal();
    const released = createSignal();
    let isCut = false;
    this.#add(name, async (answer) => {
      const result = await answer();
      arrived.fire();
      await released.fired;
      if (isCut) throw new ConnectionCut();
      return result;
    });
    return {
      arrived: arrived.fired,
      release: released.fire,
      cut() {
        isCut = true;
        released.fire();
      },
    };
  }

  /** Answers a request, in the way that a test has set for it. */
  run(name: string, answer: () => Promise<Response>): Promise<Response> {
    const index = this.#waiting.findIndex((entry) => matchesName(entry.name, name));
    const [entry] = index === -1 ? [] : this.#waiting.splice(index, 1);
    return entry ? entry.interruption(answer) : answer();
  }

  #add(name: RequestName, interruption: Interruption) {
    this.#waiting.push({ name, interruption });
  }
}
