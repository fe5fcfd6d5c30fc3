import { setTimeout } from 'node:timers/promises';
import type { Leg } from './Leg.ts';

type AbsentPhone = { status: number; ringsForMs?: number };

/** How these numbers answer while no phone is registered under them. The demo campaign calls them. */
const ABSENT_PHONES: Record<string, AbsentPhone> = {
  // The second phone exists even when its page was never opened.
  33639980001: { status: 480 },
  33639989001: { status: 480, ringsForMs: 5000 },
  33639989002: { status: 486 },
};

/** Refuses a call for which no phone was found. `isKnown` tells whether there is a phone that is only away. */
export async function refuseForAbsentPhone(calling: Leg, sipUser: string, isKnown: boolean): Promise<void> {
  const { status, ringsForMs } = ABSENT_PHONES[sipUser] ?? { status: isKnown ? 480 : 404 };
  if (ringsForMs) {
    calling.reportRinging();
    await setTimeout(ringsForMs, undefined, { ref: false });
  }
  if (!calling.ended.aborted) calling.refuse(status);
}
