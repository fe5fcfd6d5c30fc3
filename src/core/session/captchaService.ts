export const captchaService = {};
