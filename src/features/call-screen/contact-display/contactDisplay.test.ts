import { expect, test } from 'vitest';
import type { SimpleContact } from '#core/contacts/types.ts';
import { formatElapsedCallTime } from './formatElapsedCallTime.ts';
import { useContactDisplayInfo } from './useContactDisplayInfo.ts';

const ann: SimpleContact = {
  firstName: 'Ann',
  lastName: 'Lee',
  company: 'Lee & Co',
  phones: [
    { number: '+1 212 555 0123', normalNumber: '12125550123', type: 'work' },
    { number: '+33 6 12 34 56 78', normalNumber: '33612345678', type: 'mobile' },
  ],
};

test.each([
  { number: '33612345678', contact: ann, name: 'Ann Lee', type: '(mobile)', company: '(Lee & Co)' },
  { number: '+33612345678', contact: ann, name: 'Ann Lee', type: '(mobile)', company: '(Lee & Co)' },
  { number: '33612345678', contact: { firstName: 'Unknown', lastName: '33612345678' }, name: 'Unknown' },
  { number: '33612345678', contact: undefined, name: '+33 6 12 34 56 78' },
])('$number is shown as "$name"', ({ number, contact, name, type = '', company = '' }) => {
  expect(useContactDisplayInfo({ phoneNumberRemote: number, contact })).toMatchObject({
    callDisplayNameOrPhoneNumber: name,
    callDisplayPhoneNumber: '+33 6 12 34 56 78',
    callDisplayPhoneNumberType: type,
    callDisplayCompanyName: company,
  });
});

test.each([
  [0, '00:00'],
  [65, '01:05'],
  [3599, '59:59'],
  [3600, '01:00:00'],
  [3725, '01:02:05'],
  [360_000, '100:00:00'],
])('a call of %i s reads %s', (seconds, text) => {
  const answeredAt = 1_700_000_000_000;
  const now = answeredAt + seconds * 1000 + 999;
  expect(formatElapsedCallTime({ timestampStart: now, timestampEnd: answeredAt }).timeAsHhMmSs).toBe(text);
});
