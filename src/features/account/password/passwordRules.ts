/** What every new password must have. Lengths count as the browser counts them, so an emoji is two. */
export const PASSWORD_RULES = {
  MIN_LENGTH: 8,
  MAX_LENGTH: 64,
  /** An accented letter is special too. */
  SPECIAL_CHAR_REGEX: /[^a-zA-Z0-9\s]/,
} as const;

export const getPasswordConditions = (password: string) => ({
  hasLength: password.length >= PASSWORD_RULES.MIN_LENGTH,
  hasUpperCase: /[A-Z]/.test(password),
  hasLowerCase: /[a-z]/.test(password),
  hasNumber: /[0-9]/.test(password),
  hasSpecialCharacter: PASSWORD_RULES.SPECIAL_CHAR_REGEX.test(password),
});
export type PasswordConditions = ReturnType<typeof getPasswordConditions>;

const LINE_BREAK = /[\n\r\u2028\u2029]/;

export const isStrongPassword = (password: string): boolean =>
  Object.values(getPasswordConditions(password)).every(Boolean) &&
  password.length <= PASSWORD_RULES.MAX_LENGTH &&
  !LINE_BREAK.test(password);
