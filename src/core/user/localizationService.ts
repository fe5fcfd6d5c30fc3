export const localizationService = {};
