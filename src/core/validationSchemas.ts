import type { IntlShape } from 'react-intl';
import { array, object, setLocale, string } from 'yup';
import { isValidEmail } from './contacts/isValidEmail.ts';
import type { MessageId } from './intl.ts';
import { parsePhoneNumber } from './phone/phoneNumbers.ts';

const MAX_NAME_LENGTH = 50;

const isEmpty = (value: unknown) => !value;
const isBlank = (value?: string) => !value?.trim();

/** Sets the messages of rules that have none of their own. They apply to the schemas that are built afterwards. */
export function setDefaultMessages(formatMessage: IntlShape['formatMessage']) {
  const getInputName = (path: string) => formatMessage({ id: `InputErrors.InputName.${path}` as MessageId });
  setLocale({
    mixed: {
      required: ({ path }) => formatMessage({ id: 'InputErrors.General.Blank' }, { inputName: getInputName(path) }),
    },
    string: { email: () => formatMessage({ id: 'InputErrors.General.EmailInvalid' }) },
    number: {
      min: ({ path, min }) =>
        formatMessage({ id: 'InputErrors.General.MinLength' }, { inputName: getInputName(path), length: min }),
      max: ({ path, max }) =>
        formatMessage({ id: 'InputErrors.General.MaxLength' }, { inputName: getInputName(path), length: max }),
    },
  });
}

/**
 * Builds the schemas of the login form and the contact form. Call it at each render, so that their messages follow the
 * language.
 */
export function createValidationSchemas(formatMessage: IntlShape['formatMessage']) {
  setDefaultMessages(formatMessage);
  const text = (id: MessageId) => formatMessage({ id });

  /** One of the two names will do. */
  const nameUnless = (otherName: string) =>
    string()
      .trim()
      .max(MAX_NAME_LENGTH, text('InputErrors.AddContact.fullnameMaxLength'))
      .when(otherName, {
        is: isBlank,
        // biome-ignore lint/suspicious/noThenProperty: the name that the schema library gives to this branch.
        then: (name) => name.required(text('InputErrors.AddContact.fullnameRequired')),
      });
  const email = string()
    .trim()
    .test('email', text('InputErrors.General.EmailInvalid'), (value) => isEmpty(value) || isValidEmail(value));
  const phoneNumber = string()
    .required(text('InputErrors.AddContact.phoneRequired'))
    .test(
      'phone-number',
      text('InputErrors.General.PhoneNumberInvalid'),
      (value) => isEmpty(value) || parsePhoneNumber(value ?? '')?.isPossible() === true,
    );

  return {
    login: object({ email: string().email().required(), password: string().required() }),
    addContact: object().shape(
      {
        emails: array().of(object({ email })),
        firstName: nameUnless('lastName'),
        lastName: nameUnless('firstName'),
        phones: array()
          .of(object({ number: phoneNumber }))
          .min(1),
      },
      [['firstName', 'lastName']],
    ),
  };
}
