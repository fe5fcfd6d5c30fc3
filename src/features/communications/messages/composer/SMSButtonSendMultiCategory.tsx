/*
 * Puts a chooser of the sending number beside a send button that the caller supplies. The
 * chooser's button opens a popover with the numbers, and a choice goes straight to the caller,
 * which passes the current number back in. No selection is kept here, so the icon and the label
 * change only when the caller accepts the choice.
 */
import type { ReactNode, Ref } from 'react';
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { findFirstEnabledCategory, isCategoryMessagesDisabled } from '#core/categories/availability.ts';
import type { Category } from '#core/categories/types.ts';
import { CategoryIconSmall } from '#features/numbers-and-purchases/CategoryIconSmall.tsx';
import { CategorySelectPopUp } from '#features/numbers-and-purchases/CategorySelectPopUp.tsx';
import { Popover } from '#ui/popover/Popover.tsx';
import styles from './SMSButtonSendMultiCategory.module.css';

type ListProps = {
  categoryList: Category[];
  /**
   * While no number is chosen, the button shows a phone icon instead of the number's colour.
   */
  currentCategory?: Category;
  onSelectCategory: (category: Category) => void;
};

type Props = ListProps & {
  /** The send button. */
  children: ReactNode;
  /**
   * Disables the chooser only. The send button among the children has to get its own state from
   * the caller.
   */
  isDisabled: boolean;
  isSending: boolean;
  /** Receives the button that opens the chooser. */
  ref?: Ref<HTMLButtonElement>;
};

/** The send button, and beside it the chooser of the number that sends. */
export function SMSButtonSendMultiCategory({ children, isDisabled, isSending, ref, ...listProps }: Props) {
  const { formatMessage } = useIntl();
  const { currentCategory } = listProps;
  const title = formatMessage({ id: 'Category.CategorySelectPopUp.title_sending_number' });
  // Names the current number for those who can't tell it by the colour: for a number called Work
  // the label ends in ": Work". Without a number it is the bare title, which also names the
  // popover.
  const label = currentCategory ? `${title}: ${currentCategory.name}` : title;

  return (
    <div className={styles.control} data-sending={isSending}>
      {children}
      <Popover placement="top-end" gutter={4} isLazy returnFocusOnClose>
        <Popover.Trigger aria-haspopup="dialog">
          <button
            ref={ref}
            type="button"
            title={label}
            aria-label={label}
            disabled={isDisabled || isSending}
            className={styles.chooser}
          >
            {currentCategory ? (
              <CategoryIconSmall color={currentCategory.color} />
            ) : (
              <IconCommon name={IconName.SMARTPHONE} size={IconSize.MINI} />
            )}
            <IconCommon name={IconName.DROP_UP} size={IconSize.TINY} />
          </button>
        </Popover.Trigger>
        <Popover.Content aria-label={title} className={styles.list}>
          <NumberList {...listProps} />
        </Popover.Content>
      </Popover>
    </div>
  );
}

function NumberList({ categoryList, currentCategory, onSelectCategory }: ListProps) {
  const { formatMessage } = useIntl();
  // The default number is shown apart and removed from the rest by identity, so it isn't offered
  // twice. If B is the default among A, B and C, the other numbers are A and C. Numbers that are
  // switched off stay in the list, and the popup gets the same check to tell them apart.
  const defaultCategory = findFirstEnabledCategory(categoryList, isCategoryMessagesDisabled);
  return (
    <CategorySelectPopUp
      defaultCategory={defaultCategory}
      defaultCategoryTitle={formatMessage({ id: 'Category.CategorySelectPopUp.title_default' })}
      categoryList={categoryList.filter((category) => category !== defaultCategory)}
      categoryListTitle={formatMessage({ id: 'Category.CategorySelectPopUp.title_other_numbers' })}
      currentCategory={currentCategory}
      isCategoryOff={isCategoryMessagesDisabled}
      onSelectCategory={onSelectCategory}
    />
  );
}
