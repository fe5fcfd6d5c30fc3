/*
 * Checks the messages that the login and contact schemas give for good and bad input. The schemas
 * are built with the real formatMessage, so the expected texts are those a user reads. Each case
 * turns the validation errors into a record from field path to message and compares it with the
 * expected one.
 */
import { describe, expect, test } from 'vitest';
import type { Schema, ValidationError } from 'yup';
import { getIntl } from './intl.ts';
import { createValidationSchemas } from './validationSchemas.ts';

/** The first message of each field that fails, as the forms show it. */
const getMessages = (schema: Schema, values: unknown): Record<string, string> => {
  try {
    // Without abortEarly: false yup stops at the first failure, and the other fields would be
    // missing from the result.
    schema.validateSync(values, { abortEarly: false });
    return {};
  } catch (error) {
    const failures = (error as ValidationError).inner.map(({ path = '', message }) => [path, message]);
    // For a repeated key Object.fromEntries keeps the last entry. Reversing makes that the first
    // failure: A and B on one path become B, A, and A remains.
    return Object.fromEntries(failures.reverse());
  }
};
const { login, addContact } = createValidationSchemas(getIntl().formatMessage);

test.each([
  { email: '', password: '', messages: { email: "Email can't be blank", password: "Password can't be blank" } },
  { email: 'abc', password: 'x', messages: { email: 'Invalid email' } },
  { email: 'ann@acme.example', password: 'x', messages: {} },
])('login with "$email" and "$password"', ({ messages, ...values }) => {
  expect(getMessages(login, values)).toEqual(messages);
});

describe('a contact', () => {
  // Valid by itself. Each case lays its values over it, so a case that gives phones replaces the
  // whole list.
  const ann = { firstName: 'Ann', phones: [{ number: '+33612345678' }] };
  const nameless = 'First or last name field is mandatory';

  test.each([
    { of: 'a first name and a number', values: {}, messages: {} },
    { of: 'a last name only', values: { firstName: '', lastName: 'Doe' }, messages: {} },
    { of: 'no name', values: { firstName: '', lastName: '' }, messages: { firstName: nameless, lastName: nameless } },
    { of: 'a blank name', values: { firstName: '  ' }, messages: { firstName: nameless, lastName: nameless } },
    {
      of: 'a name that is too long',
      values: { firstName: 'x'.repeat(51), lastName: 'Doe' },
      messages: { firstName: '50 characters limit' },
    },
    {
      of: 'odd addresses',
      values: { emails: [{ email: '' }, { email: 'ann@acme' }, { email: 'ann.b+c@acme.example' }] },
      messages: { 'emails[1].email': 'Invalid email' },
    },
    {
      of: 'odd numbers',
      values: { phones: [{ number: '0612345678' }, { number: '' }] },
      messages: {
        'phones[0].number': 'Invalid phone number',
        'phones[1].number': 'Phone number field is mandatory',
      },
    },
  ])('of $of', ({ values, messages }) => {
    // toEqual also fails on messages that were not expected, so an empty record proves that the
    // contact is valid.
    expect(getMessages(addContact, { ...ann, ...values })).toEqual(messages);
  });

  test('without any number is none', () => {
    // The minimum of one phone has no message of its own, so only the failing path is checked.
    expect(getMessages(addContact, { ...ann, phones: [] })).toHaveProperty('phones');
  });
});
