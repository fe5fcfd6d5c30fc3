export const messagesService = {};
