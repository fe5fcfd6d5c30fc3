/*
 * Links one item's header and body to the accordion around it. The item takes the size from the
 * accordion's context and passes it on with its own `onOpenChange`, while the id travels as a prop
 * cloned onto the children.
 */
import { Children, type ComponentProps, cloneElement, isValidElement } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Accordion.module.css';
import { AccordionItemContext, type AccordionItemId, useAccordionContext } from './AccordionContext.ts';
import { AccordionItemBody } from './AccordionItemBody.tsx';
import { AccordionItemHeader } from './AccordionItemHeader.tsx';

type Props = ComponentProps<'div'> & {
  itemId?: AccordionItemId;
  /** Is called when the user opens or closes this item, but not when opening another item closes it. */
  onOpenChange?: (isOpen: boolean) => void;
};

/**
 * The empty default lets the header call `onOpenChange` without checking for it.
 */
export function AccordionItem({ children, itemId, className, onOpenChange = () => {}, ...others }: Props) {
  const { size } = useAccordionContext();

  // Only direct element children get the `itemId`: a header wrapped in another element has none
  // and renders nothing, and bare text is dropped.
  return (
    <AccordionItemContext value={{ onOpenChange, size }}>
      <div {...others} className={classNames(styles.item, className)}>
        {Children.toArray(children).map(
          (child) => isValidElement<{ itemId?: AccordionItemId }>(child) && cloneElement(child, { itemId }),
        )}
      </div>
    </AccordionItemContext>
  );
}
AccordionItem.displayName = 'AccordionItem';
AccordionItem.Header = AccordionItemHeader;
AccordionItem.Body = AccordionItemBody;
