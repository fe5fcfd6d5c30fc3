/*
 * Shows two live autocompletes side by side, one with suggestions in one line and one in two. Each
 * field keeps its own text, filters the shared addresses by it and writes the chosen street back.
 */
import { useState } from 'react';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { InputLabel } from '../input/InputLabel.tsx';
import { Autocomplete, type AutocompleteOption } from './Autocomplete.tsx';

const ADDRESSES: AutocompleteOption[] = [
  { id: '1', primaryText: '12 rue de la Paix', secondaryText: 'Paris 75002' },
  { id: '2', primaryText: '12 rue de la Gare', secondaryText: 'Lille 59000' },
  { id: '3', primaryText: '12 rue du Port', secondaryText: 'Marseille 13002' },
];

/**
 * An empty text is contained in every address, so a click on the empty field offers all three;
 * typing "Port" leaves one. The filter looks at `primaryText` alone, so "Paris" finds nothing and
 * brings up the text for no options.
 */
function AddressField({ caption, itemVariant }: { caption: string; itemVariant?: 'default' | 'two-line' }) {
  const [value, setValue] = useState('');
  return (
    <div style={{ width: 320, minHeight: 330 }}>
      <InputLabel.Text>{caption}</InputLabel.Text>
      <Autocomplete
        value={value}
        onChange={(event) => setValue(event.target.value)}
        options={ADDRESSES.filter(({ primaryText }) => primaryText.includes(value))}
        onOptionClick={({ primaryText }) => setValue(primaryText)}
        itemVariant={itemVariant}
        noOptionsText="No address found"
        inputProps={{ 'aria-label': caption }}
      />
    </div>
  );
}

function AutocompleteGallery() {
  return (
    <GalleryRow>
      <AddressField caption="Address" />
      <AddressField caption="Address in two lines" itemVariant="two-line" />
    </GalleryRow>
  );
}

export default { title: 'Autocomplete', render: AutocompleteGallery } satisfies GallerySection;
