import { IconButton } from '../button/IconButton.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { CloseGlyph } from '../glyphs/glyphs.ts';
import { Input, InputBorderColor, type InputProps } from './Input.tsx';
import { InputLabel } from './InputLabel.tsx';

const STATES: Record<string, InputProps> = {
  'First name': { defaultValue: 'Camille' },
  Company: { placeholder: 'Optional' },
  'E-mail': { defaultValue: 'camille@', errorMessage: 'Enter a valid e-mail' },
  Country: { defaultValue: 'France', disabled: true },
  Password: { type: 'password', defaultValue: 'secret', borderColor: InputBorderColor.GREEN },
  Extension: { defaultValue: '12', borderColor: InputBorderColor.RED, tip: 'Three digits, such as 120' },
  Amount: { defaultValue: '25', leftElement: <span style={{ padding: '0 8px 0 15px' }}>€</span> },
  Address: {
    defaultValue: '12 rue de la Villardière, 75011 Paris',
    rightElement: (
      <IconButton size="small" colorScheme="black" aria-label="Clear" style={{ margin: '0 6px' }}>
        <CloseGlyph />
      </IconButton>
    ),
  },
};

function InputGallery() {
  return (
    <GalleryRow>
      {Object.entries(STATES).map(([caption, props]) => (
        <InputLabel key={caption} style={{ width: 210, alignSelf: 'start' }}>
          <InputLabel.Text>{caption}</InputLabel.Text>
          <Input {...props} />
        </InputLabel>
      ))}
    </GalleryRow>
  );
}

export default { title: 'Input', render: InputGallery } satisfies GallerySection;
