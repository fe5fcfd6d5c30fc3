import type { ComponentProps, KeyboardEvent } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Table.module.css';

type CellSize = 'default' | 'small';

export function Table({ className, ...others }: ComponentProps<'table'>) {
  return <table {...others} className={classNames(styles.table, className)} />;
}

type HeadProps = Pick<ComponentProps<'thead'>, 'className' | 'children'> & { isSticky?: boolean };

/** Takes the cells of its one row. */
function Head({ isSticky = false, className, children }: HeadProps) {
  return (
    <thead className={classNames(styles.head, isSticky && styles.sticky, className)}>
      <tr>{children}</tr>
    </thead>
  );
}

function Body({ className, children }: Pick<ComponentProps<'tbody'>, 'className' | 'children'>) {
  return <tbody className={className}>{children}</tbody>;
}

type RowProps = ComponentProps<'tr'> & {
  isClickable?: boolean;
  isSelectable?: boolean;
  isActive?: boolean;
  isSelected?: boolean;
};

function Row({
  isClickable = true,
  isSelectable = true,
  isActive = false,
  isSelected = false,
  className,
  ...others
}: RowProps) {
  const onKeyDown = (event: KeyboardEvent<HTMLTableRowElement>) => {
    if (event.key === 'Enter' && event.target === event.currentTarget) event.currentTarget.click();
  };
  return (
    <tr
      // A clickable row also works by keyboard.
      {...(isClickable && others.onClick && { tabIndex: 0, onKeyDown })}
      {...others}
      className={classNames(
        styles.row,
        isClickable && styles.clickable,
        isSelectable && styles.selectable,
        isSelectable && isSelected && styles.selected,
        isActive && styles.active,
        className,
      )}
    />
  );
}

function HeadCell({ size = 'default', className, ...others }: ComponentProps<'th'> & { size?: CellSize }) {
  return <th {...others} className={classNames(styles.headCell, styles[size], className)} />;
}

type BodyCellProps = ComponentProps<'td'> & { alignRight?: boolean; size?: CellSize };

function BodyCell({ alignRight = false, size = 'default', className, ...others }: BodyCellProps) {
  return (
    <td {...others} className={classNames(styles.bodyCell, alignRight && styles.alignRight, styles[size], className)} />
  );
}

Table.Head = Head;
Table.Body = Body;
Table.Row = Row;
Table.HeadCell = HeadCell;
Table.BodyCell = BodyCell;
