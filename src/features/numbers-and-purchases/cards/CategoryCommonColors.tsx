/*
 * A row with the current colour as a button, which opens a palette of the available colours below
 * it. A single state, the colour at the time of opening, says both whether the palette is open and
 * whether the colour has changed since. Picking a colour therefore only dispatches the change; the
 * palette closes when the new colour arrives through the category.
 */
import { type ComponentProps, useState } from 'react';
import { useIntl } from 'react-intl';
import { getSurfaceColors } from '#components/colors/getSurfaceColors.ts';
import { changeCategoryColor } from '#core/categories/operations.ts';
import { selectAvailableCategoryColors } from '#core/categories/selectors.ts';
import type { Category, CategoryColor } from '#core/categories/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import styles from './CategoryCommonColors.module.css';
import rowStyles from './optionRow.module.css';

export function CategoryCommonColors({ category: { id: categoryId, name, color } }: { category: Category }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const availableColors = useAppSelector(selectAvailableCategoryColors);
  const [colorAtOpening, setColorAtOpening] = useState<string>();
  const isOpen = colorAtOpening !== undefined;
  const close = () => setColorAtOpening(undefined);
  // Opened at red, the palette stays while color is red and closes in the first render in which it
  // is blue. Setting state during render is fine here because close makes isOpen false, so the
  // condition cannot hold twice.
  if (isOpen && colorAtOpening !== color) close();
  const opener = useFocusRecovery<HTMLButtonElement>(isOpen);

  const text = formatMessage({ id: 'Categories.color' });
  const getLabel = (option: string) => formatMessage({ id: 'Categories.Labels.option' }, { option, name });
  // Compared without regard to case, so that #FFAA00 and #ffaa00 count as the same colour.
  const isCurrent = (choice: CategoryColor) => choice.color.toLowerCase() === color.toLowerCase();
  const pick = (choice: CategoryColor) => {
    // Picking the current colour would change nothing, and the check above would then never close
    // the palette, so it is closed directly.
    if (isCurrent(choice)) close();
    else void dispatch(changeCategoryColor({ categoryId, colorType: choice.name, newColor: choice.color }));
  };

  return (
    <>
      <div className={classNames(rowStyles.row, rowStyles.hasBorderTop)}>
        <span className={rowStyles.text}>{text}</span>
        <CategoryCommonButtonColor
          ref={opener}
          color={color}
          aria-label={getLabel(text)}
          aria-expanded={isOpen}
          data-testid={testIds.categoryColorPicker}
          onClick={() => setColorAtOpening(isOpen ? undefined : color)}
        />
      </div>
      {isOpen && (
        <div className={styles.colorPicker} style={getSurfaceColors(color)}>
          {availableColors.map((choice, index) => (
            <CategoryCommonButtonColor
              key={choice.name}
              color={choice.color}
              aria-label={getLabel(`${text} ${index + 1}`)}
              aria-pressed={isCurrent(choice)}
              onClick={() => pick(choice)}
            />
          ))}
        </div>
      )}
    </>
  );
}

/**
 * The swatch's class and background come after the spread, so a caller cannot override them. The
 * opener's ref arrives among the other props and reaches the button with them.
 */
const CategoryCommonButtonColor = ({ color, ...others }: ComponentProps<'button'> & { color: string }) => (
  <button type="button" {...others} className={styles.swatch} style={{ backgroundColor: color }} />
);
