export const MAX_CATEGORY_NAME_LENGTH = 50;

/** Stands for the number where there is no room for its name. */
export function getCategoryInitial(name: string): string {
  // Destructuring keeps an emoji whole, which is two UTF-16 code units long.
  const [initial = '...'] = name;
  return initial;
}

export const sanitizeCategoryName = (name: string): string =>
  name
    .replace(/<[^>]+>/g, '')
    .slice(0, MAX_CATEGORY_NAME_LENGTH)
    .trim();
