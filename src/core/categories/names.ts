const MAX_NAME_LENGTH = 50;

/** Stands for the number where there is no room for its name. */
export const getCategoryInitial = (name: string): string => name.charAt(0) || '...';

export const sanitizeCategoryName = (name: string): string =>
  name
    .replace(/<[^>]+>/g, '')
    .slice(0, MAX_NAME_LENGTH)
    .trim();
