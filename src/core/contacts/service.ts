export const contactsService = {};
