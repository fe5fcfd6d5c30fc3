export const creditsService = {};
