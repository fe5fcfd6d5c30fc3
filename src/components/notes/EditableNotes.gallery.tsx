/*
 * Shows the notes in each language, once long enough to need the toggle and once short. `Notes`
 * plays the owner: it holds the text and the editing state, and adds its own save button while the
 * editor is open. Each change goes straight into `notes`, so that button has nothing to do but end
 * the editing.
 */
import { useState } from 'react';
import { Button } from '#ui/button/Button.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { DetailSectionWithTitle } from '../detail-section/DetailSectionWithTitle.tsx';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { EditableNotes } from './EditableNotes.tsx';

/**
 * The short notes show these three lines once. The long ones repeat them four times with a blank
 * line between, which makes 4 × 3 + 3 = 15 lines.
 */
const LINES = ['Prefers to be called in the morning.', 'Speaks French and English.', 'Wants the price list of 2025.'];

function Notes({ title, text }: { title: string; text: string }) {
  const [notes, setNotes] = useState(text);
  const [isEditing, setIsEditing] = useState(false);
  return (
    <DetailSectionWithTitle title={title} style={{ width: 360, alignSelf: 'start' }}>
      <EditableNotes
        label="Call notes"
        value={notes}
        isEditing={isEditing}
        onStartEditing={() => setIsEditing(true)}
        onChange={(event) => setNotes(event.target.value)}
        onCancel={() => setIsEditing(false)}
        placeholder="You don't have any call notes saved for this call."
        maxLength={400}
      />
      {isEditing && (
        <Button size="small" style={{ marginTop: 10 }} onClick={() => setIsEditing(false)}>
          Save
        </Button>
      )}
    </DetailSectionWithTitle>
  );
}

function EditableNotesGallery() {
  return (
    <InEachLanguage>
      <GalleryRow>
        <Notes title="Notes" text={Array.from({ length: 4 }, () => LINES.join('\n')).join('\n\n')} />
        <Notes title="Short notes" text={LINES.join('\n')} />
      </GalleryRow>
    </InEachLanguage>
  );
}

/**
 * Checked against `GallerySection` by the compiler, without losing the exact type.
 */
export default { title: 'EditableNotes', render: EditableNotesGallery } satisfies GallerySection;
