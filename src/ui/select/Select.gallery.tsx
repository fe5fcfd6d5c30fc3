import { useState } from 'react';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { InputLabel } from '../input/InputLabel.tsx';
import { Select, type SelectProps } from './Select.tsx';

const NUMBERS = { paris: 'Office Paris', support: 'Support', sales: 'Sales' };
const COLORS = { paris: 'success', support: 'info', sales: 'purple-violet' };

const dot = (color: string) => (
  <span style={{ width: 10, height: 10, borderRadius: '50%', background: `var(--color-${color})` }} />
);

function NumberSelect({ caption, ...props }: { caption: string } & Omit<SelectProps, 'children'>) {
  const [selected, setSelected] = useState(props.selected);
  return (
    <div style={{ width: 210, alignSelf: 'start' }}>
      <InputLabel.Text>{caption}</InputLabel.Text>
      <Select triggerElementProps={{ 'aria-label': caption }} {...props} selected={selected} onChange={setSelected}>
        {Object.entries(NUMBERS).map(([id, name]) => (
          <Select.Item key={id} id={id} icon={dot(COLORS[id as keyof typeof COLORS])}>
            {name}
          </Select.Item>
        ))}
        <Select.Item id="expired" isDisabled icon={dot('grey-500')}>
          Expired
        </Select.Item>
      </Select>
    </div>
  );
}

function SelectGallery() {
  return (
    <>
      <GalleryRow label="Fields">
        <NumberSelect caption="Call with" selected="paris" />
        <NumberSelect caption="Transfer to" placeholder="Choose a number" />
        <NumberSelect caption="Voicemail" placeholder="Choose a number" errorMessage="Choose one of your numbers" />
        <NumberSelect caption="Fax" selected="support" isDisabled />
        <NumberSelect caption="Small" selected="sales" size="small" itemVariant="radio" usePortal />
        <NumberSelect caption="With an add-on" selected="sales" addOn="+33" />
      </GalleryRow>
      <GalleryRow label="A button">
        <NumberSelect
          caption="Sort by"
          triggerVariant="button"
          placeholder="Number"
          buttonTriggerElementProps={{ 'aria-label': 'Sort by', colorScheme: 'brand' }}
        />
      </GalleryRow>
    </>
  );
}

export default { title: 'Select', render: SelectGallery } satisfies GallerySection;
