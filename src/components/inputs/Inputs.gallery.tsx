/*
 * Shows the text inputs, textareas and checkboxes in their various states, with a gallery row for
 * each kind. The samples of InputCommon come from a table, and each keeps its own text. The
 * password and the note are held by the gallery itself and shared by the samples that show them.
 */
import { type ComponentProps, useState } from 'react';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { AdaptiveTextarea } from './AdaptiveTextarea.tsx';
import { InputCheckbox } from './InputCheckbox.tsx';
import { InputCommon } from './InputCommon.tsx';
import { InputPassword } from './InputPassword.tsx';
import { TextareaWithCounter } from './TextareaWithCounter.tsx';

/**
 * Each entry needs a label or an ariaLabel that no other entry has, since that text becomes its
 * React key. An error in the table shows at once, because a field nobody has typed in yet does not
 * hold it back.
 */
const FIELDS: ComponentProps<typeof InputCommon>[] = [
  { label: 'First name', value: 'Camille' },
  { label: 'Company', placeholder: 'Optional' },
  { label: 'E-mail', value: 'camille@', error: 'Enter a valid e-mail' },
  { label: 'Extension', value: '12', hint: 'Three digits, such as 120' },
  { label: 'Country', value: 'France', isDisabled: true },
  { ariaLabel: 'Address', value: '12 rue de la Villardière, 75011 Paris' },
];
/**
 * 36 characters, a line break and 26 more make 63, so with the limit of 40 the counter starts at
 * -23. The break gives the textareas a second line to grow for.
 */
const NOTE = 'Prefers to be called in the morning.\nSpeaks French and English.';

function Field(props: ComponentProps<typeof InputCommon>) {
  // The value in the table is only the starting text. The empty string stands in for a missing
  // one, so that the input is controlled from its first render.
  const [value, setValue] = useState(props.value ?? '');
  return (
    <div style={{ width: 210, alignSelf: 'start' }}>
      <InputCommon {...props} value={value} onChange={setValue} />
    </div>
  );
}

function InputsGallery() {
  // Both password samples show this one text, so typing in one changes the other.
  const [password, setPassword] = useState('Very secret');
  // Shared in the same way by the textarea with the limit and the plain adaptive one.
  const [note, setNote] = useState(NOTE);
  return (
    <>
      <GalleryRow label="InputCommon">
        {FIELDS.map((props) => (
          <Field key={props.label ?? props.ariaLabel} {...props} />
        ))}
      </GalleryRow>
      <InEachLanguage>
        <GalleryRow label="InputPassword">
          <div style={{ width: 210 }}>
            <InputPassword label="Password" value={password} onChange={setPassword} hasToggleVisibility />
          </div>
          <div style={{ width: 210 }}>
            <InputPassword label="Without the button" value={password} onChange={setPassword} />
          </div>
        </GalleryRow>
      </InEachLanguage>
      <GalleryRow label="TextareaWithCounter: empty, and with a limit of 40 characters">
        <div style={{ width: 320, alignSelf: 'start' }}>
          <TextareaWithCounter aria-label="Empty note" placeholder="Add a note" />
        </div>
        <div style={{ width: 320 }}>
          <TextareaWithCounter
            aria-label="Note"
            value={note}
            maxLength={40}
            onChange={(event) => setNote(event.target.value)}
          />
        </div>
      </GalleryRow>
      <GalleryRow label="AdaptiveTextarea">
        <AdaptiveTextarea aria-label="Text" value={note} onChange={(event) => setNote(event.target.value)} />
      </GalleryRow>
      <GalleryRow label="InputCheckbox">
        <InputCheckbox>I understand that my numbers will be deleted</InputCheckbox>
        <InputCheckbox checked>On</InputCheckbox>
        <InputCheckbox indeterminate>Some</InputCheckbox>
        <InputCheckbox disabled>Disabled</InputCheckbox>
        <InputCheckbox disabled checked>
          Disabled, on
        </InputCheckbox>
      </GalleryRow>
    </>
  );
}

/**
 * The check with satisfies reports a wrong shape here, yet keeps the exact type of the object.
 */
export default { title: 'Text inputs', render: InputsGallery } satisfies GallerySection;
