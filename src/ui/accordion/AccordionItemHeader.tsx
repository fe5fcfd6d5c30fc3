/*
 * Renders the clickable row that opens and closes an item, by mouse or keyboard. A toggle changes
 * the accordion's shared list first and then tells the item's own callback.
 */
import type { ComponentProps, KeyboardEvent } from 'react';
import { classNames } from '../classNames.ts';
import { ChevronDownGlyph } from '../glyphs/glyphs.ts';
import styles from './Accordion.module.css';
import { type AccordionItemId, useAccordionContext, useAccordionItemContext } from './AccordionContext.ts';

type Props = ComponentProps<'div'> & { itemId?: AccordionItemId };

export function AccordionItemHeader({ itemId, className, children, ...others }: Props) {
  const { itemIdsOpened, toggleItem } = useAccordionContext();
  const { onOpenChange, size } = useAccordionItemContext();
  // Stands after the hooks, which have to run in the same order on every render.
  if (itemId === undefined) return null;

  const isOpen = itemIdsOpened.includes(itemId);
  // `isOpen` is the state of this render, so its negation is the state being entered: a closed
  // item reports true.
  const toggle = () => {
    toggleItem(itemId);
    onOpenChange(!isOpen);
  };
  // A div with the button role gets no key handling from the browser, so Enter and Space are
  // handled here. Preventing the default keeps Space from scrolling the page.
  const toggleByKey = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    toggle();
  };

  return (
    // biome-ignore lint/a11y/useSemanticElements: a header can hold blocks, which a button element cannot
    <div
      role="button"
      tabIndex={0}
      aria-expanded={isOpen}
      onClick={toggle}
      onKeyDown={toggleByKey}
      {...others}
      className={classNames(styles.header, styles[size], className)}
    >
      {children}
      <ChevronDownGlyph className={styles.chevron} />
    </div>
  );
}
AccordionItemHeader.displayName = 'AccordionItemHeader';
