/*
 * Puts the category's name, in its own colour, into the shared dropdown field. Without a category
 * the field is empty, and the other properties pass through unchanged.
 */
import type { Category } from '#core/categories/types.ts';
import { ButtonDropdownCore, type ButtonDropdownCoreProps } from './ButtonDropdownCore.tsx';

type Props = Omit<ButtonDropdownCoreProps, 'children'> & { category?: Pick<Category, 'name' | 'color'> };

/** Shows which of the user's numbers is chosen. */
export function ButtonDropdownCategory({ category, ...others }: Props) {
  return (
    <ButtonDropdownCore {...others}>
      {category && <span style={{ color: category.color }}>{category.name}</span>}
    </ButtonDropdownCore>
  );
}
