const EMAIL_PATTERN = /^(".+"|[\w\-/=$!%\\]+(\.?[\w\-+])*)@([a-z\d-]+\.)+[a-z]{2,}$/;

export const isValidEmail = (value: unknown): boolean => EMAIL_PATTERN.test(String(value).toLowerCase());
