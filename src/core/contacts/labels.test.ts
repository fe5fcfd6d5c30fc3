import { describe, expect, test } from 'vitest';
import { SERVICE_CONTACTS } from '../settings.ts';
import { buildContactPhoneOptions, getPhoneNumberDisplayLabel } from './labels.ts';
import { getContactDisplayName, getContactTitle } from './names.ts';

const phoneNumberOrEmpty = '33612345678';
const ann = {
  firstName: 'Ann',
  lastName: ' Doe ',
  phones: [{ number: '', normalNumber: phoneNumberOrEmpty, type: 'WORK' }],
};
const unknown = { firstName: 'Unknown' };

describe('the other side of a call is named', () => {
  test.each([
    [{ phoneNumberOrEmpty }, '+33 6 12 34 56 78'],
    [{ phoneNumberOrEmpty, contact: ann }, 'Ann Doe'],
    [{ phoneNumberOrEmpty, contact: ann, showPhoneNumberAfterContactName: true }, 'Ann Doe +33 6 12 34 56 78'],
    [{ phoneNumberOrEmpty, contact: ann, showContactPhoneNumberAndType: true }, '+33 6 12 34 56 78 (Work)'],
    [{ phoneNumberOrEmpty, showContactPhoneNumberAndType: true }, '+33 6 12 34 56 78'],
    [{ phoneNumberOrEmpty, contact: unknown, showPhoneNumberAfterContactName: true }, 'Unknown +33 6 12 34 56 78'],
    [
      { phoneNumberOrEmpty, contact: unknown, showPhoneNumberAfterContactName: true, hideUnknownContactNumber: true },
      'Unknown',
    ],
    [{ phoneNumberOrEmpty: '', clirText: 'Private number', contact: ann }, 'Private number'],
    [
      { phoneNumberOrEmpty: `+${SERVICE_CONTACTS[0]?.PHONE_NUMBERS[0]}`, contact: ann },
      SERVICE_CONTACTS[0]?.DISPLAY_NAME,
    ],
  ])('%o: "%s"', (options, label) => {
    expect(getPhoneNumberDisplayLabel(options)).toBe(label);
  });
});

test.each([
  [{ firstName: ' ', lastName: 'Doe' }, 'Doe'],
  [{ firstName: '', company: 'Acme' }, 'Acme'],
  [{ phones: [{ number: '' }, { number: '+33612345678' }], emails: [{ email: 'ann@acme.example' }] }, ''],
  [{ phones: [], emails: [{ email: 'ann@acme.example' }] }, 'ann@acme.example'],
])('%o is shown as "%s"', (contact, name) => {
  expect(getContactDisplayName(contact)).toBe(name);
});

test('the title of a contact without a name is its number in readable form', () => {
  expect(getContactTitle({ displayName: phoneNumberOrEmpty })).toBe('+33 6 12 34 56 78');
  expect(getContactTitle({ ...unknown, lastName: 'caller' }, true)).toBe('Unknown');
});

test('each number of a contact is one choice, written so that it can be dialled', () => {
  const contact = {
    id: 'ann',
    firstName: 'Ann',
    categoryId: 'office',
    phones: [
      { number: '+33 6 12', normalNumber: '33612', type: 'mobile' },
      { number: '06 34', normalNumber: '0634', type: '' },
      { number: '(202) 555-0123', normalNumber: '(202)555-0123', type: '' },
      { number: '33612345678', normalNumber: '33612345678', type: '' },
    ],
  };
  const options = buildContactPhoneOptions([contact, { id: 'nobody' }], [{ id: 'office', color: '#273348' }], 'US');
  expect(options.map(({ phoneNumber, contactFullName }) => [phoneNumber, contactFullName])).toEqual([
    ['+33612', 'Ann (Mobile)'],
    ['06 34', 'Ann'],
    ['+12025550123', 'Ann'],
    ['+33612345678', 'Ann'],
  ]);
  expect(options[0]?.avatarProps.backgroundColor).toBe('#273348');
});

test.each([
  { number: '646-228-5218', normalNumber: '646-228-5218', dialled: '646-228-5218' },
  { number: '646-228-5218', normalNumber: '16462285218', dialled: '+16462285218' },
  { number: '020 7946 0201', normalNumber: '442079460201', dialled: '+442079460201' },
])("a user in France dials $dialled for the contact's number $number ($normalNumber)", ({ dialled, ...phone }) => {
  expect(buildContactPhoneOptions([{ phones: [phone] }], [], 'FR')).toMatchObject([{ phoneNumber: dialled }]);
});
