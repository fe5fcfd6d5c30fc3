/*
 * Renders an item's content whether open or closed, and marks the state with `aria-hidden`.
 */
import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Accordion.module.css';
import { type AccordionItemId, useAccordionContext, useAccordionItemContext } from './AccordionContext.ts';

type Props = ComponentProps<'div'> & { itemId?: AccordionItemId };

/**
 * `className` goes to the inner content element, while the other props go to the outer one.
 */
export function AccordionItemBody({ itemId, className, children, ...others }: Props) {
  const { itemIdsOpened } = useAccordionContext();
  const { size } = useAccordionItemContext();
  // Without an id the body counts as closed. The check is against undefined because 0 is a valid
  // id, that of the first item.
  const isOpen = itemId !== undefined && itemIdsOpened.includes(itemId);

  return (
    <div aria-hidden={!isOpen} {...others} className={classNames(styles.body, styles[size])}>
      <div className={classNames(styles.content, className)}>{children}</div>
    </div>
  );
}
AccordionItemBody.displayName = 'AccordionItemBody';
