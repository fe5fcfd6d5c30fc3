export const voipService = {};
