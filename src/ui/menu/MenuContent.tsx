import {
  Children,
  type ComponentProps,
  cloneElement,
  isValidElement,
  type MouseEvent,
  type ReactNode,
  useRef,
} from 'react';
import { classNames } from '../classNames.ts';
import { getLabelText, isPart } from '../parts.ts';
import { PopoverContent } from '../popover/PopoverContent.tsx';
import { usePopoverContext } from '../popover/PopoverContext.ts';
import { mergeRefs } from '../refs.ts';
import styles from './MenuContent.module.css';
import type { MenuItemProps } from './MenuItem.tsx';
import { useMenuKeyboardNavigation } from './useMenuKeyboardNavigation.ts';

const isItem = (node: ReactNode) => isPart<MenuItemProps & { 'data-value'?: string }>(node, 'MenuItem');

type Props = ComponentProps<'div'> & { size?: MenuItemProps['size'] };

/** The panel with the items, named after its trigger. Other elements among them, such as headings, stay in place. */
export function MenuContent({ children, className, size = 'default', ...others }: Props) {
  const { isOpen, togglePopover, triggerRef } = usePopoverContext();
  const rows = useRef<(HTMLElement | null)[]>([]);
  const elements = Children.toArray(children).filter(isValidElement);
  const items = elements.filter(isItem);

  useMenuKeyboardNavigation({
    items: rows.current,
    toggleMenu: togglePopover,
    triggerElem: triggerRef,
    isMenuOpen: isOpen,
    initialFocusedIndex: items.findIndex(({ props }) => props.isSelected),
  });

  return (
    <PopoverContent
      role="menu"
      aria-label={triggerRef?.ariaLabel || triggerRef?.textContent}
      {...others}
      className={classNames(styles.content, className)}
    >
      {elements.map((element) => {
        if (!isItem(element)) return element;
        const position = items.indexOf(element);
        const { props } = element;
        return cloneElement(element, {
          'data-value': getLabelText(props.children),
          size,
          ref: mergeRefs(props.ref, (row) => {
            rows.current[position] = row;
          }),
          onClick: (event: MouseEvent<HTMLButtonElement>) => {
            // A press in the item's portals, such as its tooltip, does not choose the item.
            if (!event.currentTarget.contains(event.target as Node)) return;
            togglePopover();
            props.onClick?.(event);
          },
        });
      })}
    </PopoverContent>
  );
}
MenuContent.displayName = 'MenuContent';
