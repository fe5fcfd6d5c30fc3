/*
 * Shows the code field twice: one starts with four of six digits and can be edited, the other is
 * full, shows an error and keeps its value, as its handler does nothing.
 */
import { useState } from 'react';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { OTPInput } from './OTPInput.tsx';

function OTPInputGallery() {
  const [code, setCode] = useState('1234');
  return (
    <GalleryRow>
      <OTPInput count={6} value={code} onChange={setCode} aria-label="Code" />
      <OTPInput count={6} value="123456" onChange={() => {}} errorMessage="The code is wrong" aria-label="Wrong code" />
    </GalleryRow>
  );
}

export default { title: 'OTPInput', render: OTPInputGallery } satisfies GallerySection;
