/*
 * Keeps the list of opened item ids in one place and shares it, with the toggle and the size,
 * through context. Each child element is cloned with an `itemId`, which the item hands on to its
 * header and body; the header toggles that id and the body looks it up.
 */
import { Children, type ComponentProps, cloneElement, isValidElement, useState } from 'react';
import { AccordionContext, type AccordionItemId, type AccordionSize } from './AccordionContext.ts';
import { AccordionItem } from './AccordionItem.tsx';

type Props = ComponentProps<'div'> & {
  /** Items without an `id` or `itemId` go by their position: 0, 1, 2. */
  itemIdsOpenedByDefault?: AccordionItemId[];
  size?: AccordionSize;
  onlyOneShownAtOnce?: boolean;
};

export function Accordion({
  children,
  itemIdsOpenedByDefault = [],
  size = 'medium',
  onlyOneShownAtOnce = false,
  ...others
}: Props) {
  // The prop is read on the first render only; a later change to it neither opens nor closes
  // anything.
  const [itemIdsOpened, setItemIdsOpened] = useState(itemIdsOpenedByDefault);

  // Works from the latest list, so toggles in quick succession add up. With `[0, 1]` open,
  // toggling 1 gives `[0]`, and toggling 2 gives `[0, 1, 2]`; with `onlyOneShownAtOnce` these give
  // `[]` and `[2]`.
  const toggleItem = (itemId: AccordionItemId) =>
    setItemIdsOpened((opened) => {
      if (opened.includes(itemId)) return onlyOneShownAtOnce ? [] : opened.filter((id) => id !== itemId);
      return onlyOneShownAtOnce ? [itemId] : [...opened, itemId];
    });

  // `toArray` drops null and booleans before positions are counted, so a conditional item that
  // disappears shifts the positional ids after it. Text between items is not rendered but still
  // takes a position.
  return (
    <AccordionContext value={{ itemIdsOpened, toggleItem, size }}>
      <div {...others}>
        {Children.toArray(children).map(
          (child, position) =>
            isValidElement<{ id?: string; itemId?: AccordionItemId }>(child) &&
            cloneElement(child, { itemId: child.props.id || child.props.itemId || position }),
        )}
      </div>
    </AccordionContext>
  );
}
Accordion.displayName = 'Accordion';
Accordion.Item = AccordionItem;
