export const privacyService = {};
