import type { ReactNode, SyntheticEvent } from 'react';
import { getSurfaceColors } from '#components/colors/getSurfaceColors.ts';
import type { Category } from '#core/categories/types.ts';
import styles from './CategoryCard.module.css';
import { CategoryCommonName } from './CategoryCommonName.tsx';
import { CategoryCommonNumber } from './CategoryCommonNumber.tsx';

type Props = {
  category: Category;
  color: string;
  /** Covers the card but for a stripe of `color`. */
  panelColor?: string;
  isNameEditable?: boolean;
  /** The switch or the badge beside the name. */
  status: ReactNode;
  children: ReactNode;
};

const swallow = (event: SyntheticEvent) => event.stopPropagation();

/** What the cards of live and of expired numbers share: the coloured frame and the head. */
export function CategoryCard({ category, color, panelColor = color, isNameEditable, status, children }: Props) {
  const { id, name, isLoading, virtualPhoneNumber } = category;
  // While a request runs, another switch would send a stale value. `inert` would prevent that too, but it drops the
  // focus.
  const busyProps = isLoading && { 'aria-busy': true, onClickCapture: swallow, onChangeCapture: swallow };

  return (
    <section
      aria-label={name}
      className={styles.root}
      style={{ backgroundColor: color, boxShadow: `0 2px 6px ${panelColor}` }}
      {...busyProps}
    >
      <div className={styles.wrapper} style={getSurfaceColors(panelColor)}>
        <div className={styles.head}>
          <CategoryCommonName categoryId={id} categoryName={name} isEditable={isNameEditable} />
          {status}
        </div>
        <CategoryCommonNumber number={virtualPhoneNumber.number} />
        {children}
      </div>
    </section>
  );
}
