/*
 * Shows three popovers that differ in their placement, each with a button as trigger and a list of
 * devices as content. `Arrow` and `Devices` are components of their own because they read the
 * context, which has the popover's state only for what is rendered inside it.
 */
import { Button } from '../button/Button.tsx';
import { DropdownItem } from '../dropdown/DropdownItem.tsx';
import { DropdownParts } from '../dropdown/DropdownParts.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { SelectArrow } from '../select/SelectArrow.tsx';
import { Popover } from './Popover.tsx';
import { usePopoverContext } from './PopoverContext.ts';

function Arrow() {
  return <SelectArrow positioning="static" isOpen={usePopoverContext().isOpen} />;
}

/**
 * A click on a device only closes the panel; no choice is kept. As the panel is open then,
 * `togglePopover` first gives the focus back to the trigger, which `returnFocusOnClose` asks for.
 */
function Devices() {
  const { togglePopover } = usePopoverContext();
  return (
    <DropdownParts.Content style={{ width: 240 }}>
      {['Headset', 'Built-in speaker', 'Monitor'].map((device) => (
        <DropdownItem key={device} isFocusable onClick={togglePopover}>
          {device}
        </DropdownItem>
      ))}
    </DropdownParts.Content>
  );
}

function PopoverGallery() {
  return (
    <GalleryRow label="To try">
      {(['bottom-start', 'top-end', 'right'] as const).map((placement) => (
        <Popover key={placement} placement={placement} returnFocusOnClose isLazy>
          <Popover.Trigger aria-haspopup="dialog">
            <Button variant="outline" iconRight={<Arrow />}>
              {placement}
            </Button>
          </Popover.Trigger>
          <Popover.Content aria-label="Devices">
            <Devices />
          </Popover.Content>
        </Popover>
      ))}
    </GalleryRow>
  );
}

export default { title: 'Popover', render: PopoverGallery } satisfies GallerySection;
