export const categoriesService = {};
