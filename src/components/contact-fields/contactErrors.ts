/** The form library's error for a field. Without a message, the field is valid. */
type FieldError = { message?: string };

type ContactErrors = {
  firstName?: FieldError;
  lastName?: FieldError;
  phones?: { [row: number]: { number?: FieldError } | undefined };
  emails?: { [row: number]: { email?: FieldError } | undefined };
};

export const getFullNameErrorMessage = ({ firstName, lastName }: ContactErrors) =>
  firstName?.message ?? lastName?.message ?? '';
export const getPhoneErrorMessage = ({ phones }: ContactErrors, index: number) =>
  phones?.[index]?.number?.message ?? '';
export const getEmailErrorMessage = ({ emails }: ContactErrors, index: number) => emails?.[index]?.email?.message ?? '';
