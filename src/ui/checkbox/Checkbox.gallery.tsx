import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Checkbox } from './Checkbox.tsx';

function CheckboxGallery() {
  return (
    <>
      <GalleryRow label="States">
        <Checkbox>Off</Checkbox>
        <Checkbox checked>On</Checkbox>
        <Checkbox indeterminate>Some</Checkbox>
        <Checkbox disabled>Disabled</Checkbox>
        <Checkbox disabled checked>
          Disabled, on
        </Checkbox>
        <Checkbox checked aria-label="Without a text" />
        <Checkbox checked textSize="large">
          Large text
        </Checkbox>
      </GalleryRow>
      {(['default', 'rounded'] as const).map((variant) => (
        <GalleryRow key={variant} label={`Schemes, ${variant}`}>
          {(['brand', 'b2b', 'b2c', 'black'] as const).map((colorScheme) => (
            <Checkbox key={colorScheme} variant={variant} colorScheme={colorScheme} checked>
              {colorScheme}
            </Checkbox>
          ))}
          <Checkbox variant={variant}>Off</Checkbox>
          <Checkbox variant={variant} indeterminate>
            Some
          </Checkbox>
        </GalleryRow>
      ))}
    </>
  );
}

export default { title: 'Checkbox', render: CheckboxGallery } satisfies GallerySection;
