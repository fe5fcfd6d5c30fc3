export const threadsService = {};
