import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { type LocalService, startService } from '../service.ts';
import type { Leg } from './Leg.ts';
import { openRawPhone, type RawPhone } from './RawPhone.ts';
import { Transfer } from './Transfer.ts';

const NUMBERS = { user: '33639980001', caller: '33639980002', colleague: '33639980003' };
type Person = keyof typeof NUMBERS;
const PEOPLE = Object.keys(NUMBERS) as Person[];

let service: LocalService;
beforeEach(async () => {
  service = await startService({ port: 0 });
});
afterEach(() => service.close());

/** A caller speaks with the user, who asks a colleague to take over. Nobody has reacted to that yet. */
async function startTransfer() {
  const phones: Record<Person, RawPhone> = {
    user: await openRawPhone(service, NUMBERS.user),
    caller: await openRawPhone(service, NUMBERS.caller),
    colleague: await openRawPhone(service, NUMBERS.colleague),
  };
  phones.caller.ask('INVITE', `sip:${NUMBERS.user}@sip.example`);
  phones.user.reply(await phones.user.receive('INVITE'), '200 OK');
  await phones.caller.receive('SIP/2.0 200');

  const [call] = service.state.calls;
  const [user, caller] = [call?.callee.leg, call?.caller.leg];
  if (!user || !caller) throw new Error('There is no call');
  const legs: Partial<Record<Person, Leg>> = { user, caller };
  const onStep = vi.fn();
  const transfer = new Transfer({
    user,
    other: caller,
    isWarm: true,
    async findNext(givenUp) {
      const party = { number: NUMBERS.colleague, sipUser: NUMBERS.colleague, isOnItsWay: false };
      legs.colleague = await service.state.sip.switchboard.ring(party, NUMBERS.user, givenUp);
      return legs.colleague;
    },
    headers: [],
    onStep,
    onHandedOver: () => {},
  });
  void transfer.start();

  const listTalks = () =>
    PEOPLE.filter((person) => legs[person]?.ended.aborted === false).map(
      (person) => `${person} with ${PEOPLE.find((other) => legs[other] === legs[person]?.peer)}`,
    );
  const waitForAnswer = () => vi.waitFor(() => expect(onStep).toHaveBeenCalledWith('ANSWERED'));
  return { phones, legs, transfer, waitForAnswer, listTalks };
}

const BACK = ['user with caller', 'caller with user'];
const HANDED_OVER = ['caller with colleague', 'colleague with caller'];

const UNTIL_HANDED_OVER = { user: [], caller: [], colleague: BACK };

/** `busy` is whose phone has not yet answered what the service asks of it. */
describe.each<{ moment: string; busy?: Person; talks: Record<Person, string[]> }>([
  { moment: 'while the colleague is called', busy: 'colleague', talks: UNTIL_HANDED_OVER },
  { moment: 'just as the colleague answers', busy: 'user', talks: UNTIL_HANDED_OVER },
  { moment: 'while the user asks the colleague', talks: UNTIL_HANDED_OVER },
  {
    moment: 'just as the call is handed over',
    busy: 'caller',
    talks: { user: HANDED_OVER, caller: [], colleague: [] },
  },
])('nobody is left alone $moment', ({ busy, talks }) => {
  test.each(PEOPLE)('when the %s leaves', async (leaver) => {
    const { phones, legs, transfer, waitForAnswer, listTalks } = await startTransfer();
    for (const person of PEOPLE) if (person !== busy) void phones[person].acceptAll();
    if (!busy || busy === 'caller') await waitForAnswer();
    if (busy === 'caller') void transfer.complete();
    const request = busy && (await phones[busy].receive('INVITE'));

    phones[leaver].close();
    await vi.waitUntil(() => legs[leaver]?.ended.aborted);
    if (request) phones[busy].reply(request, '200 OK');
    if (busy) void phones[busy].acceptAll();
    await vi.waitFor(() => expect(listTalks()).toEqual(talks[leaver]));
  });
});

test('a user who does not learn that the call was handed over can leave it all the same', async () => {
  const { phones, transfer, waitForAnswer, listTalks } = await startTransfer();
  for (const phone of Object.values(phones)) void phone.acceptAll();
  await waitForAnswer();
  await transfer.complete();
  await transfer.cancel();
  expect(listTalks()).toEqual(HANDED_OVER);
});
