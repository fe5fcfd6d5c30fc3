export const voicemailsService = {};
