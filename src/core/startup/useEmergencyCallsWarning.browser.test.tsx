/*
 * Checks that a warning which was closed stays away when the component that asks for it mounts
 * anew. The flag in the store opens the modal, and the hook clears that flag once the modal's
 * promise resolves, so the second mount finds nothing to show.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { ModalId } from '../modals/modalIds.ts';
import { closeModal, modalStackStore } from '../modals/modalStackStore.ts';
import { updateUserData } from '../user/state.ts';
import { useEmergencyCallsWarning } from './useEmergencyCallsWarning.ts';

function Prompts() {
  useEmergencyCallsWarning();
  return null;
}

function Program() {
  // The number is the key of `Prompts`: a click unmounts the old one and mounts a new one, whose
  // effect runs afresh.
  const [drawing, setDrawing] = useState(1);
  return (
    <button type="button" onClick={() => setDrawing(drawing + 1)}>
      <Prompts key={drawing} />
      drawing {drawing}
    </button>
  );
}

const isShown = () => modalStackStore.getSnapshot().modalStack.length > 0;

test('the warning does not come back once it was read, however often the program is drawn', async () => {
  const { store, ...screen } = await renderApp(<Program />);
  store.dispatch(updateUserData({ showEmergencyCallsWarning: true }));
  await expect.poll(isShown).toBe(true);
  closeModal(ModalId.EMERGENCY_CALLS_WARNING);
  modalStackStore.unmountModal(ModalId.EMERGENCY_CALLS_WARNING);

  await screen.getByRole('button').click();
  await expect.element(screen.getByText('drawing 2')).toBeVisible();
  // Checked only after `drawing 2` is on screen; earlier, it could pass before the hook had
  // mounted again.
  expect(isShown()).toBe(false);
});
