import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './ConfigurableList.module.css';
import { ConfigurationHeader } from './ConfigurationHeader.tsx';
import { FilterBar } from './FilterBar.tsx';
import { Table } from './Table.tsx';

type Props = ComponentProps<'div'> & {
  /** Only a `ScrollContainer` inside scrolls, not the whole list. */
  overflowYHidden?: boolean;
};

/** The frame of a list that fills its page: header, filters, and a table that scrolls. */
export function ConfigurableList({ overflowYHidden = false, className, children, ...others }: Props) {
  return (
    <div {...others} className={classNames(styles.list, className)}>
      <div className={classNames(styles.content, overflowYHidden && styles.overflowYHidden)}>{children}</div>
    </div>
  );
}

function ScrollContainer({ className, children }: Pick<ComponentProps<'div'>, 'className' | 'children'>) {
  return <div className={classNames(styles.scrollContainer, className)}>{children}</div>;
}

ConfigurableList.ConfigurationHeader = ConfigurationHeader;
ConfigurableList.FilterBar = FilterBar;
ConfigurableList.ScrollContainer = ScrollContainer;
ConfigurableList.Table = Table;
