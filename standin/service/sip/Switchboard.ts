import { refuseForAbsentPhone } from './absentPhones.ts';
import { Leg } from './Leg.ts';
import { getHeader, readParameter } from './message.ts';
import type { Binding, Registrar } from './Registrar.ts';
import type { ReceivedRequest, SipConnection } from './SipConnection.ts';
import { SoundPort } from './sound.ts';

/** How long a caller waits for a program that has to connect first. */
const ARRIVAL_MS = 20_000;

/** Who takes part in a call, on one side. */
export interface Party {
  number: string;
  /** The SIP user that this party's phone registers as. */
  sipUser: string;
  /** Its program connects only when it is told of a call. */
  isOnItsWay: boolean;
  /** The phone that was there when the call was announced. It rings, even if the program registers before the INVITE. */
  phone?: Binding;
  /** A caller whose number the callee does not get. */
  isWithheld?: boolean;
  /** A callee who takes no calls from this caller. */
  hasBlockedCaller?: boolean;
  leg?: Leg;
}

/** What the switchboard asks of the service about calls, and reports to it. */
export interface Subscribers {
  /** By its transaction id, the program knows the call of which it was told. */
  findCall: (invite: ReceivedRequest) => { caller: Party; callee: Party; transactionId: string };
  onPartyAnswered: (party: Party) => void;
  onPartyLeft: (party: Party) => void;
}

/** Connects the phones that are registered. */
export class Switchboard {
  readonly #registrar: Registrar;
  readonly #subscribers: Subscribers;
  readonly #legs = new Map<string, Leg>();

  constructor(registrar: Registrar, subscribers: Subscribers) {
    this.#registrar = registrar;
    this.#subscribers = subscribers;
  }

  receive(request: ReceivedRequest): void {
    const leg = this.#legs.get(getHeader(request, 'Call-ID'));
    const isWithinCall = readParameter(getHeader(request, 'To'), 'tag') !== '';
    if (leg) leg.receive(request);
    else if (request.method === 'INVITE' && !isWithinCall) void this.#connect(request);
    else if (request.method === 'OPTIONS') request.reply(200);
    else if (request.method !== 'ACK') request.reply(481);
  }

  /** Ends what a phone had under way when its connection is lost. */
  forget(connection: SipConnection): void {
    for (const leg of this.#legs.values()) if (leg.connection === connection) leg.lose();
  }

  /** Calls the phone of this party, as soon as it is there. */
  async ring(party: Party, callerNumber: string, givenUp: AbortSignal): Promise<Leg | undefined> {
    const phone = await this.#findPhone(party, givenUp);
    if (!phone) return undefined;
    const leg = this.#add(party, Leg.ring(phone, callerNumber, await SoundPort.open()));
    leg.onAnswered = () => this.#subscribers.onPartyAnswered(party);
    if (!givenUp.aborted) return leg;
    leg.hangUp();
    return undefined;
  }

  async #connect(invite: ReceivedRequest): Promise<void> {
    if (!this.#registrar.isRegistered(invite.connection)) return invite.reply(403);
    const { caller, callee, transactionId } = this.#subscribers.findCall(invite);
    const calling = this.#add(caller, Leg.accept(invite, await SoundPort.open()));
    if (callee.hasBlockedCaller) return calling.refuse(603);
    const called = await this.ring(callee, caller.isWithheld ? 'anonymous' : caller.number, calling.ended);
    if (called) return calling.call(called, [['X-zelvo-uuid', transactionId]]);
    await refuseForAbsentPhone(calling, callee.sipUser, this.#registrar.knows(callee.sipUser) || callee.isOnItsWay);
  }

  async #findPhone({ sipUser, isOnItsWay, phone }: Party, givenUp: AbortSignal): Promise<Binding | undefined> {
    if (phone && this.#registrar.isRegistered(phone.connection)) return phone;
    const signal = AbortSignal.any([givenUp, AbortSignal.timeout(ARRIVAL_MS)]);
    return this.#registrar.find(sipUser) ?? (isOnItsWay ? this.#registrar.expect(sipUser, signal) : undefined);
  }

  #add(party: Party, leg: Leg): Leg {
    party.leg = leg;
    this.#legs.set(leg.callId, leg);
    leg.ended.addEventListener('abort', () => {
      this.#legs.delete(leg.callId);
      this.#subscribers.onPartyLeft(party);
    });
    return leg;
  }
}
