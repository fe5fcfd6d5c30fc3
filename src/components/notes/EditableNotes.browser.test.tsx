/*
 * Tests the notes in a real browser, where text has a real height and can overflow. `Notes` plays
 * the owner, which keeps the text and the editing state; `NotesInDialog` adds an Escape handler
 * around it, as a dialog has. The tests follow the focus through the toggle and the editor, and
 * check that one Escape does one thing.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { isEscapeHandled } from '#ui/escape/handledEscape.ts';
import { useEscape } from '#ui/escape/useEscape.ts';
import { EditableNotes } from './EditableNotes.tsx';

const LONG_NOTES = Array.from({ length: 20 }, (_, index) => `line ${index + 1}`).join('\n');

function Notes({ text }: { text: string }) {
  const [notes, setNotes] = useState(text);
  const [isEditing, setIsEditing] = useState(false);
  return (
    <EditableNotes
      label="Notes"
      value={notes}
      isEditing={isEditing}
      onStartEditing={() => setIsEditing(true)}
      onChange={(event) => setNotes(event.target.value)}
      onCancel={() => setIsEditing(false)}
    />
  );
}

function NotesInDialog({ onClose }: { onClose: () => void }) {
  useEscape(true, onClose);
  return <Notes text="Call back" />;
}

test('long notes open and close, and the toggle keeps the focus', async () => {
  const screen = await renderApp(<Notes text={LONG_NOTES} />);
  const getHeight = () => screen.container.clientHeight;
  const readMore = screen.getByRole('button', { name: 'Read more' });
  const readLess = screen.getByRole('button', { name: 'Read less' });
  await expect.element(readMore).toBeVisible();
  const closedHeight = getHeight();

  await readMore.click();
  // The same button under its other label. Had it been removed and mounted anew, the focus would
  // be lost.
  await expect.element(readLess).toHaveFocus();
  const openHeight = getHeight();
  // The margin of 200 pixels stands for many lines, so the check does not hang on the exact height
  // of one.
  expect(openHeight).toBeGreaterThan(closedHeight + 200);

  await readLess.click();
  await expect.element(readMore).toHaveFocus();
  expect(getHeight()).toBeLessThan(openHeight - 200);
});

test('notes are edited from their end, and Escape closes nothing but the editing', async () => {
  // The spy runs `isEscapeHandled` when the key has bubbled up to the document, after the editor
  // has seen it. `once` takes the listener off after the first keydown, which is the Escape below,
  // since clicks send none.
  const onEscape = vi.fn(isEscapeHandled);
  document.addEventListener('keydown', onEscape, { once: true });
  const screen = await renderApp(<Notes text={LONG_NOTES} />);
  await screen.getByRole('button', { name: 'Read more' }).click();
  await screen.getByRole('button', { name: 'line 1' }).click();
  await expect.element(screen.getByRole('textbox', { name: 'Notes' })).toHaveFocus();

  await userEvent.keyboard('{Escape}');
  expect(onEscape).toHaveReturnedWith(true);
  await expect.element(screen.getByRole('button', { name: 'line 1' })).toHaveFocus();
  // The text is closed again: editing removed it, and with it the state of its toggle.
  await expect.element(screen.getByRole('button', { name: 'Read more' })).toBeVisible();

  await screen.getByRole('button', { name: 'line 1' }).click();
  // Typed without moving the caret, so the mark lands at the end only if the editor put the caret
  // there.
  await userEvent.keyboard('!');
  await expect.element(screen.getByRole('textbox')).toHaveValue(`${LONG_NOTES}!`);
});

test("an Escape that ends an input method's composition closes neither the editor nor its dialog", async () => {
  const closeDialog = vi.fn();
  const screen = await renderApp(<NotesInDialog onClose={closeDialog} />);
  await screen.getByRole('button', { name: 'Call back' }).click();
  // `isComposing` marks a key that belongs to the input method. The event is built by hand to set
  // it, and has to bubble to reach the handlers further up.
  const escapeKey = { key: 'Escape', code: 'Escape', isComposing: true, bubbles: true };
  screen.getByRole('textbox').element().dispatchEvent(new KeyboardEvent('keydown', escapeKey));

  // The typing works only if the editor is still open and has the focus.
  await userEvent.keyboard('!');
  await expect.element(screen.getByRole('textbox')).toHaveValue('Call back!');
  expect(closeDialog).not.toHaveBeenCalled();
});

test('short notes have no toggle', async () => {
  const screen = await renderApp(<Notes text={'one\ntwo\nthree'} />);
  await expect.element(screen.getByText('three')).toBeVisible();
  // The one button is the text itself; a toggle would be the second.
  expect(screen.getByRole('button').elements()).toHaveLength(1);
});
