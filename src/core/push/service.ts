export const pushService = {};
