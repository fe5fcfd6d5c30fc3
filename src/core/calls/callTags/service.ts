export const callTagsService = {};
