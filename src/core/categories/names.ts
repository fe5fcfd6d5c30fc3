export const MAX_CATEGORY_NAME_LENGTH = 50;

/** Stands for the number where there is no room for its name. */
export function getCategoryInitial(name: string): string {
  // An emoji takes two places in a text, and is one character to whoever reads it.
  const [initial = '...'] = name;
  return initial;
}

export const sanitizeCategoryName = (name: string): string =>
  name
    .replace(/<[^>]+>/g, '')
    .slice(0, MAX_CATEGORY_NAME_LENGTH)
    .trim();
