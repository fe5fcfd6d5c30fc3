/*
 * Shows the keypad in its medium size, small, and small but disabled. The keys add to one text in
 * the row's label, where the result of a press can be read.
 */
import { useState } from 'react';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { PhoneKeyboardCommon, PhoneKeyboardSize } from './PhoneKeyboardCommon.tsx';

function KeypadGallery() {
  const [typed, setTyped] = useState('');
  // Holding the zero adds a plus on the medium keypad only.
  const type = (value: string) => setTyped(typed + value);
  return (
    <GalleryRow label={`Typed: ${typed}`}>
      <PhoneKeyboardCommon onClickKey={type} />
      <PhoneKeyboardCommon onClickKey={type} size={PhoneKeyboardSize.SMALL} />
      <PhoneKeyboardCommon onClickKey={type} size={PhoneKeyboardSize.SMALL} isDisabled />
    </GalleryRow>
  );
}

export default { title: 'Keypad', render: KeypadGallery } satisfies GallerySection;
