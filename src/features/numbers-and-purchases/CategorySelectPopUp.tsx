/*
 * Draws a menu of categories in up to two titled groups, the default one and the rest, and reports
 * the chosen one. Both groups share one row renderer and one array of row elements, which lets
 * keyboard navigation run across them as a single list. It must be rendered inside a popover,
 * whose context supplies the function that closes it.
 */
import type { CSSProperties, Ref } from 'react';
import { useRef } from 'react';
import type { Category } from '#core/categories/types.ts';
import { DropdownParts } from '#ui/dropdown/DropdownParts.tsx';
import { useMenuKeyboardNavigation } from '#ui/menu/useMenuKeyboardNavigation.ts';
import { usePopoverContext } from '#ui/popover/PopoverContext.ts';
import { CategorySelectPopUpItem } from './number-picker/CategorySelectPopUpItem.tsx';
import { CategorySelectPopUpList } from './number-picker/CategorySelectPopUpList.tsx';

type Props = {
  categoryList?: Category[];
  categoryListTitle?: string;
  /**
   * Matched by `id`, so it need not be the same object as the one in the list.
   */
  currentCategory?: Category;
  /** Stands first and alone, and not in the list. */
  defaultCategory?: Category;
  defaultCategoryTitle?: string;
  onSelectCategory: (category: Category) => void;
  isCategoryOff?: (category: Category) => boolean;
  style?: CSSProperties;
  ref?: Ref<HTMLDivElement>;
};

/** The list in which the user picks the number to call or to write from. A choice closes the popover around it. */
export function CategorySelectPopUp({
  categoryList = [],
  categoryListTitle = '',
  currentCategory,
  defaultCategory,
  defaultCategoryTitle = '',
  onSelectCategory,
  isCategoryOff,
  style,
  ref,
}: Props) {
  const { togglePopover } = usePopoverContext();
  // Filled in place by the row refs. The array is still empty on the first render, but the
  // navigation hook holds the same array and finds the rows there after mounting.
  const rows = useRef<(HTMLElement | null)[]>([]);
  // Sets the order for the keyboard, which must match the order on screen. With a default and
  // three others, the default is 0 and the second of the others is 2. If the current category is
  // not among them, the initial index is -1.
  const allCategories = defaultCategory ? [defaultCategory, ...categoryList] : categoryList;
  useMenuKeyboardNavigation({
    items: rows.current,
    toggleMenu: togglePopover,
    triggerElem: null,
    isMenuOpen: true,
    initialFocusedIndex: allCategories.findIndex(({ id }) => id === currentCategory?.id),
  });

  const renderItem = (category: Category) => (
    <CategorySelectPopUpItem
      key={category.id}
      ref={(row) => {
        // React passes `null` when a row unmounts, which empties its slot. `indexOf` compares by
        // identity, so rows must be rendered from the objects in `allCategories`.
        rows.current[allCategories.indexOf(category)] = row;
      }}
      category={category}
      isSelected={category.id === currentCategory?.id}
      isOff={isCategoryOff?.(category)}
      onSelect={(chosen) => {
        // The popover is told to close before the caller hears of the choice.
        togglePopover();
        onSelectCategory(chosen);
      }}
    />
  );

  return (
    <DropdownParts.Content ref={ref} style={style}>
      {defaultCategory && (
        <CategorySelectPopUpList title={defaultCategoryTitle}>{renderItem(defaultCategory)}</CategorySelectPopUpList>
      )}
      <CategorySelectPopUpList title={categoryListTitle}>{categoryList.map(renderItem)}</CategorySelectPopUpList>
    </DropdownParts.Content>
  );
}
