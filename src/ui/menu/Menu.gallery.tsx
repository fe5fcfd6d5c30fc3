import { Button } from '../button/Button.tsx';
import { IconButton } from '../button/IconButton.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { CloseGlyph, InfoOutlinedGlyph, MoreGlyph, SearchGlyph } from '../glyphs/glyphs.ts';
import { Menu } from './Menu.tsx';

const SPEEDS = ['0.5x', '1x', '1.5x', '2x'];

function MenuGallery() {
  return (
    <GalleryRow label="Actions, with icons; a choice, small">
      <Menu placement="bottom-start">
        <Menu.Trigger>
          <IconButton colorScheme="black" aria-label="More actions">
            <MoreGlyph />
          </IconButton>
        </Menu.Trigger>
        <Menu.Content aria-label="Actions">
          <Menu.Item icon={<SearchGlyph />}>Search in the conversation</Menu.Item>
          <Menu.Item icon={<InfoOutlinedGlyph />} disabled>
            Details
          </Menu.Item>
          <Menu.Item icon={<CloseGlyph />} colorScheme="destructive">
            Delete
          </Menu.Item>
        </Menu.Content>
      </Menu>
      <Menu placement="right-start">
        <Menu.Trigger>
          <Button variant="outline">Speed</Button>
        </Menu.Trigger>
        <Menu.Content size="small" aria-label="Speed">
          {SPEEDS.map((speed) => (
            <Menu.Item key={speed} isSelected={speed === '1x'}>
              {speed}
            </Menu.Item>
          ))}
        </Menu.Content>
      </Menu>
    </GalleryRow>
  );
}

export default { title: 'Menu', render: MenuGallery } satisfies GallerySection;
