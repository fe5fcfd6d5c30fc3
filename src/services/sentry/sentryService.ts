export const sentryService = {};
