/** What the form library knows of a field; without a message, nothing is wrong with it. */
type FieldError = { message?: string };

type ContactErrors = {
  firstName?: FieldError;
  lastName?: FieldError;
  phones?: ({ number?: FieldError } | undefined)[];
  emails?: ({ email?: FieldError } | undefined)[];
};

const hasError = (field?: FieldError) => Boolean(field?.message);

export const hasFullNameError = ({ firstName, lastName }: ContactErrors) => hasError(firstName) || hasError(lastName);

export const getPhoneErrorMessage = ({ phones }: ContactErrors, index: number) =>
  phones?.[index]?.number?.message ?? '';
export const getEmailErrorMessage = ({ emails }: ContactErrors, index: number) => emails?.[index]?.email?.message ?? '';
