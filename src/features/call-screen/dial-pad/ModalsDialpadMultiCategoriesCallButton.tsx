import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { isCategoryCallsDisabled } from '#core/categories/availability.ts';
import type { Category } from '#core/categories/types.ts';
import { CategorySelectPopUp } from '#features/numbers-and-purchases/CategorySelectPopUp.tsx';
import { classNames } from '#ui/classNames.ts';
import { Lozenge } from '#ui/lozenge/Lozenge.tsx';
import { Popover } from '#ui/popover/Popover.tsx';
import styles from './CallButton.module.css';

type Props = {
  categories: Category[];
  category?: Category;
  onCategoryChange: (category: Category) => void;
};

/** Calls the number in the form around it, from the one of the user's numbers that is chosen beside it. */
export function ModalsDialpadMultiCategoriesCallButton({ categories, category, onCategoryChange }: Props) {
  const { formatMessage } = useIntl();
  const sendingNumber = formatMessage({ id: 'Category.CategorySelectPopUp.title_sending_number' });
  return (
    <div className={styles.button}>
      <div className={styles.callPlace}>
        <button
          type="submit"
          aria-label={formatMessage({ id: 'SubHeader.Actions.make_a_call' })}
          className={styles.part}
        >
          <IconCommon name={IconName.CALL} />
        </button>
      </div>
      <div className={styles.numberPlace}>
        <Popover placement="top-end" gutter={4} isLazy returnFocusOnClose>
          <Popover.Trigger aria-haspopup="dialog">
            <button type="button" title={sendingNumber} className={classNames(styles.part, styles.number)}>
              <span className={styles.name}>{category?.name}</span>
              {category && isCategoryCallsDisabled(category) && (
                <Lozenge colorScheme="grey" text={formatMessage({ id: 'Category.Status.badge_off' })} />
              )}
              <IconCommon name={IconName.DROP_UP} />
            </button>
          </Popover.Trigger>
          <Popover.Content aria-label={sendingNumber} className={styles.list}>
            <CategorySelectPopUp
              categoryListTitle={sendingNumber}
              categoryList={categories}
              currentCategory={category}
              isCategoryOff={isCategoryCallsDisabled}
              onSelectCategory={onCategoryChange}
            />
          </Popover.Content>
        </Popover>
      </div>
    </div>
  );
}
