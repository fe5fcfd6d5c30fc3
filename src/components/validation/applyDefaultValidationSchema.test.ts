import { afterEach, expect, test } from 'vitest';
import type { ValidationError } from 'yup';
import { getIntl, loadMessages, setIntlLocale } from '#core/intl.ts';
import { createValidationSchemas } from '#core/validationSchemas.ts';
import { applyDefaultValidationSchema } from './applyDefaultValidationSchema.ts';

await loadMessages('FR');

afterEach(() => {
  setIntlLocale('EN');
});

const buildSchema = () =>
  applyDefaultValidationSchema(({ string, number }) => ({
    street: string().required(),
    zip: string().required('Zip code, please'),
    email: number().min(1),
  }));

const getMessages = (schema: ReturnType<typeof buildSchema>) =>
  schema.validate({ email: 0 }, { abortEarly: false }).catch(({ errors }: ValidationError) => errors);

test('messages are in the language of the moment in which the schema was built', async () => {
  const english = buildSchema();
  setIntlLocale('FR');
  const french = buildSchema();
  createValidationSchemas(getIntl().formatMessage);

  expect(await getMessages(english)).toEqual([
    'This field is required',
    'Zip code, please',
    'Email is too short (minimum is 1 character)',
  ]);
  expect(await getMessages(french)).toContain('Ce champ est obligatoire');
});
