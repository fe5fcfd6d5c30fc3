import { Children, type ReactNode } from 'react';
import { isPart } from '../parts.ts';
import { Popover, type PopoverProps } from '../popover/Popover.tsx';
import { PopoverTrigger, type PopoverTriggerProps } from '../popover/PopoverTrigger.tsx';
import { setDropdownRoom } from '../popover/useDropdownPopper.ts';
import { MenuContent } from './MenuContent.tsx';
import { MenuItem } from './MenuItem.tsx';

const isTrigger = (node: ReactNode) => isPart(node, 'MenuTrigger', 'PopoverTrigger');

/** A trigger and the list of actions that it opens. */
export function Menu({
  children,
  gutter = 12,
  popperModifiers = [],
  ...popoverProps
}: Omit<PopoverProps, 'onClickedOutside'>) {
  const nodes = Children.toArray(children);
  return (
    <Popover
      placement="bottom"
      returnFocusOnClose
      {...popoverProps}
      gutter={gutter}
      popperModifiers={[setDropdownRoom(gutter), ...popperModifiers]}
    >
      {nodes.find(isTrigger)}
      {nodes.filter((node) => !isTrigger(node))}
    </Popover>
  );
}

function MenuTrigger(props: PopoverTriggerProps) {
  return <PopoverTrigger aria-haspopup="menu" {...props} />;
}
MenuTrigger.displayName = 'MenuTrigger';

Menu.Trigger = MenuTrigger;
Menu.Content = MenuContent;
Menu.Item = MenuItem;
