import { useState } from 'react';
import { Badge } from '#ui/badge/Badge.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { RadioGroup } from './RadioGroup.tsx';

const PERIODS = [
  {
    label: '24 months',
    addOn: (
      <Badge variant="ghost" size="small" colorScheme="emerald-green">
        Save 30 %
      </Badge>
    ),
    description: '€ 167.76',
    price: '€ 6.99',
  },
  { label: '12 months', description: <s>€ 119.88</s>, price: '€ 9.99' },
  { label: '1 month' },
];

function RadioGroupGallery() {
  const [chosen, setChosen] = useState('12 months');
  return (
    <GalleryRow>
      <div style={{ width: 420 }}>
        <RadioGroup>
          {PERIODS.map((period) => (
            <RadioGroup.Item
              key={period.label}
              {...period}
              name="period"
              checked={chosen === period.label}
              onChange={() => setChosen(period.label)}
            />
          ))}
          <RadioGroup.Item label="Not available here" price="€ 0.99" disabled />
        </RadioGroup>
      </div>
    </GalleryRow>
  );
}

export default { title: 'RadioGroup', render: RadioGroupGallery } satisfies GallerySection;
