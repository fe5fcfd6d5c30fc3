/*
 * Renders a category as a coloured square with its initial. As the square shows so little, the
 * full name is given in the tooltip and in the accessible label, which also tells an active number
 * from one that is off.
 */
import { useIntl } from 'react-intl';
import { getSurfaceColors } from '#components/colors/getSurfaceColors.ts';
import { hexToRgbTriplet } from '#core/categories/colors.ts';
import { getCategoryInitial } from '#core/categories/names.ts';
import { selectDisabledCategoryColor } from '#core/categories/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import styles from './CategoryMinimized.module.css';

type Props = { categoryName: string; categoryColor: string; isActive: boolean };

/** The square that stands for a card in the minimized menu. */
export function CategoryMinimized({ categoryName, categoryColor, isActive }: Props) {
  const { formatMessage } = useIntl();
  const passiveColor = useAppSelector(selectDisabledCategoryColor);
  // Both the surface and the shadow are derived from this one value, so an inactive number loses
  // its own colour in both. It has to be a hex colour, because `hexToRgbTriplet` turns it into the
  // `rgba()` of the shadow.
  const color = isActive ? categoryColor : passiveColor;

  return (
    <div
      role="img"
      aria-label={formatMessage(
        { id: isActive ? 'Categories.Labels.number' : 'Categories.Labels.number_off' },
        { name: categoryName },
      )}
      title={categoryName}
      className={styles.root}
      style={{ ...getSurfaceColors(color), boxShadow: `0 2px 6px rgba(${hexToRgbTriplet(color)},0.5)` }}
    >
      {getCategoryInitial(categoryName)}
    </div>
  );
}
