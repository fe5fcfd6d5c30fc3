export const userService = {};
