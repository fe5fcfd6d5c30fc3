/*
 * Shows the tooltip in the gallery in three rows: fixed open on each side, in its size and close
 * button variants, and live for trying out. The first two rows pass isOpen, so their bubbles stay
 * whatever the pointer does; the last row leaves the state to the tooltip, so its delay, press and
 * disabled button can be tested by hand.
 */
import { Button } from '../button/Button.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Tooltip, TooltipEventType, TooltipSize } from './Tooltip.tsx';

/**
 * The gaps and paddings make room for the open bubbles, which would otherwise cover their
 * neighbours or flip to another side.
 */
function TooltipGallery() {
  return (
    <>
      <GalleryRow label="On its four sides">
        <div style={{ display: 'flex', gap: 90, padding: '50px 80px' }}>
          {(['top', 'right', 'bottom', 'left'] as const).map((placement) => (
            <Tooltip key={placement} isOpen showArrow placement={placement} content="Mute">
              <Button variant="outline">{placement}</Button>
            </Tooltip>
          ))}
        </div>
      </GalleryRow>
      <GalleryRow label="Small; with a close button, in two lines">
        <div style={{ display: 'flex', gap: 160, padding: '60px 80px 0' }}>
          <Tooltip isOpen size={TooltipSize.SMALL} content="Calls cannot be recorded here">
            <Button variant="outline">Small</Button>
          </Tooltip>
          <Tooltip isOpen closeable width={240} content="Your colleagues see this number when you call them">
            <Button variant="outline">With a close button</Button>
          </Tooltip>
        </div>
      </GalleryRow>
      <GalleryRow label="To try">
        <Tooltip content="After a quarter of a second">
          <Button variant="outline">Hover</Button>
        </Tooltip>
        <Tooltip content="Until a press elsewhere" eventType={TooltipEventType.CLICK} closeable>
          <Button variant="outline">Press</Button>
        </Tooltip>
        <Tooltip content="You need credit to call">
          <Button variant="outline" disabled>
            Disabled button
          </Button>
        </Tooltip>
      </GalleryRow>
    </>
  );
}

/**
 * With satisfies, the object is checked against the section type here.
 */
export default { title: 'Tooltip', render: TooltipGallery } satisfies GallerySection;
