import { expect, test } from 'vitest';
import { callFromAnn } from '#testing/calls.ts';
import { formatProspectName, isCallToDialledProspect, mapProspectHistoryToTimeline } from './prospects.ts';

test.each([
  { person: { firstName: 'Jane', lastName: 'Doe', company: 'Acme' }, name: 'Jane Doe (Acme)' },
  { person: { firstName: 'Jane', lastName: 'Doe' }, name: 'Jane Doe' },
  { person: { lastName: 'Doe', company: 'Acme' }, name: 'Doe (Acme)' },
  { person: { company: 'Acme' }, name: 'Acme' },
  { person: {}, name: '' },
])('a prospect is called "$name"', ({ person, name }) => {
  expect(formatProspectName(person)).toBe(name);
});

test.each([
  { call: 'placed to that number', originator: 'local', remote: '33612345678', dialled: '+33 6 12 34 56 78', is: true },
  { call: 'from that number', originator: 'remote', remote: '33612345678', dialled: '+33612345678', is: false },
  { call: 'to another number', originator: 'local', remote: '33698765432', dialled: '+33612345678', is: false },
  { call: 'without a number, as the prospect', originator: 'local', remote: '', dialled: '', is: false },
] as const)('a call $call goes to the prospect: $is', ({ originator, remote, dialled, is }) => {
  const call = callFromAnn('ann', { originator, phoneNumbers: { local: '33100000000', remote } });
  expect(isCallToDialledProspect({ phoneNumber: dialled, earlierTransactionIds: [] }, call)).toBe(is);
});

test('the timeline names the user, and nobody else', () => {
  const history = [{ callAttemptId: 'a', attemptNumber: 1, employeeId: 'ann' }, { employeeId: 'bob' }];
  const timeline = mapProspectHistoryToTimeline(
    { history, maxCallAttempts: 3 },
    { userId: 'ann', fullName: 'Ann Lee' },
  );
  expect(timeline).toMatchObject([
    { id: 'a', attempt: 1, maxAttempts: 3, employeeName: 'Ann Lee', callOutcome: null },
    { id: '1', attempt: 0, maxAttempts: 3, employeeName: '', notes: '' },
  ]);
});
