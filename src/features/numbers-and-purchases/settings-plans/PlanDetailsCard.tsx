/*
 * Provides the building blocks of a plan card: the article frame, a coloured head with an optional
 * menu, and a body made of label and value rows. The number card and the offer card compose them
 * and pass in the data. Nothing here reads the store; loading is told through props.
 */
import unsubscribe from '@material-design-icons/svg/round/event_busy.svg?raw';
import type { ReactNode } from 'react';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';
import { classNames } from '#ui/classNames.ts';
import { createPart } from '#ui/createPart.tsx';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { MoreGlyph } from '#ui/glyphs/glyphs.ts';
import { useUiLabels } from '#ui/labels/UiLabels.tsx';
import { Menu } from '#ui/menu/Menu.tsx';
import styles from './PlanDetailsCard.module.css';

export const UnsubscribeGlyph = createGlyph(unsubscribe);

export const PlanDetailsCardCore = createPart('article', styles.card);
export const PlanDetailsCardBody = createPart('div', styles.body);

/**
 * Everything but the label is passed on to the menu item as props. The label doubles as the React
 * key, so it must be unique within one menu.
 */
export type PlanCardOption = { label: string; icon: ReactNode; colorScheme?: 'destructive'; onClick: () => void };

type HeadProps = {
  title: ReactNode;
  /** Any CSS background that white text is readable on. */
  background?: string;
  /**
   * Adds the loading style to the head and disables the menu button, while the title and the
   * children stay visible.
   */
  isLoading?: boolean;
  /** Without options there is no menu. */
  dropdownOptions?: PlanCardOption[];
  children?: ReactNode;
};

/**
 * The empty default lets the length check cover both a missing and an empty list. Without a
 * background the inline style sets nothing and the style sheet decides; a falsy title leaves out
 * the heading element.
 */
export function PlanDetailsCardHead({ title, background, isLoading, dropdownOptions = [], children }: HeadProps) {
  const labels = useUiLabels();
  return (
    <div className={classNames(styles.head, isLoading && styles.loading)} style={{ background }}>
      <div className={styles.firstRow}>
        {title && <h3 className={styles.title}>{title}</h3>}
        {dropdownOptions.length > 0 && (
          <Menu placement="bottom-end" gutter={4}>
            <Menu.Trigger>
              <IconButton colorScheme="white" size="small" aria-label={labels.more} disabled={isLoading}>
                <MoreGlyph />
              </IconButton>
            </Menu.Trigger>
            <Menu.Content className={styles.menu}>
              {dropdownOptions.map(({ label, ...item }) => (
                <Menu.Item key={label} {...item}>
                  {label}
                </Menu.Item>
              ))}
            </Menu.Content>
          </Menu>
        )}
      </div>
      {children}
    </div>
  );
}

type ItemProps = {
  label: ReactNode;
  value: ReactNode;
  isLoading?: boolean;
  /** It stays while the value loads, so that a dialog that it opened can give it the focus back. */
  action?: ReactNode;
};

/**
 * The skeleton replaces just the value. The action sits beside it, outside the condition, so it
 * remains the same element when loading starts or ends.
 */
export const PlanDetailsCardBodyItem = ({ label, value, isLoading = false, action }: ItemProps) => (
  <div className={styles.item} aria-busy={isLoading}>
    <div className={styles.label}>{label}</div>
    <div className={styles.value}>
      {isLoading ? <LoadingSkeleton className={styles.skeleton} /> : value}
      {action}
    </div>
  </div>
);
