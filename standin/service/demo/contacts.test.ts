/*
 * Runs the form's own schema over both generated lists, so a rule and a demo entry that no longer
 * fit each other show up.
 */
import { expect, test } from 'vitest';
import { getIntl } from '#core/intl.ts';
import { createValidationSchemas } from '#core/validationSchemas.ts';
import { createContacts, createManyContacts } from './contacts.ts';

test('every demo contact can be saved by the contact form', () => {
  const { addContact } = createValidationSchemas(getIntl().formatMessage);
  const contacts = [...createContacts(''), ...createManyContacts(5000)];
  // Comparing the rejected contacts themselves makes a failed run show them.
  expect(contacts.filter((contact) => !addContact.isValidSync(contact))).toEqual([]);
});
