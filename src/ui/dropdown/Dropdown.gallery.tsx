import { useState } from 'react';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { InfoOutlinedGlyph } from '../glyphs/glyphs.ts';
import { DropdownItem } from './DropdownItem.tsx';
import { DropdownParts } from './DropdownParts.tsx';
import { SelectItem } from './SelectItem.tsx';

const PRIORITIES = ['High', 'Normal', 'Low, for calls that can wait until the end of the week'];

function DropdownGallery() {
  const [chosen, setChosen] = useState(['High']);
  const toggle = (priority: string) =>
    setChosen(chosen.includes(priority) ? chosen.filter((other) => other !== priority) : [...chosen, priority]);

  return (
    <GalleryRow label="Rows, options with a circle, and several choices">
      <DropdownParts.Content style={{ width: 270 }}>
        <DropdownItem isFocusable>Plain row</DropdownItem>
        <DropdownItem isFocusable icon={<InfoOutlinedGlyph />} addOn="Add-on">
          With an icon
        </DropdownItem>
        <DropdownItem isFocusable isSelected>
          Chosen
        </DropdownItem>
        <DropdownItem isDisabled>Disabled</DropdownItem>
        <DropdownItem isHidden>Hidden</DropdownItem>
        <DropdownItem isFocusable size="small">
          Small
        </DropdownItem>
      </DropdownParts.Content>
      <DropdownParts.Content style={{ width: 270 }}>
        <SelectItem id="monthly" variant="radio" isSelected isFocusable>
          Monthly
        </SelectItem>
        <SelectItem id="yearly" variant="radio" isFocusable>
          Yearly
        </SelectItem>
        <SelectItem id="never" isFocusable tooltipProps={{ content: 'Only for business users' }}>
          With a tooltip
        </SelectItem>
      </DropdownParts.Content>
      <DropdownParts.Content style={{ width: 270 }}>
        <DropdownParts.CheckboxItem
          isChecked={chosen.length === PRIORITIES.length}
          isIndeterminate={chosen.length > 0 && chosen.length < PRIORITIES.length}
          onChange={(isChecked) => setChosen(isChecked ? PRIORITIES : [])}
        >
          All
        </DropdownParts.CheckboxItem>
        <DropdownParts.List>
          {PRIORITIES.map((priority) => (
            <DropdownParts.CheckboxItem
              key={priority}
              isChecked={chosen.includes(priority)}
              onChange={() => toggle(priority)}
            >
              {priority}
            </DropdownParts.CheckboxItem>
          ))}
          <DropdownParts.CheckboxItem isChecked={false} isDisabled onChange={() => {}}>
            Disabled
          </DropdownParts.CheckboxItem>
        </DropdownParts.List>
      </DropdownParts.Content>
    </GalleryRow>
  );
}

export default { title: 'Dropdown', render: DropdownGallery } satisfies GallerySection;
