/*
 * Runs the modals in a real browser and checks who may answer a confirmation, where the focus
 * goes, the colours of the edition and the layout in small windows. `CallDeletion` plays the owner
 * that a confirmation needs: it holds the open and the loading state, and each test passes a
 * `deleteCall` that decides when and how the action ends. The locators look their element up at
 * each use, so the tests can share them.
 */
import { useState } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { updateUserData } from '#core/user/state.ts';
import { answerLater } from '#testing/answerLater.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { ModalsConfirmation } from './ModalsConfirmation.tsx';
import { ModalsConfirmationType } from './ModalsConfirmationType.ts';
import { ModalsDialog } from './ModalsDialog.tsx';
import { ModalsDialogType } from './ModalsDialogType.ts';

const dialog = page.getByRole('dialog', { name: 'Delete this call?' });
const confirmButton = page.getByRole('button', { name: 'Delete' });
const cancelButton = page.getByRole('button', { name: 'Keep' });

function CallDeletion({ deleteCall }: { deleteCall: () => Promise<void> }) {
  const [isOpen, setIsOpen] = useState(true);
  const [isLoading, setIsLoading] = useState(false);
  return (
    <ModalsConfirmation
      isOpen={isOpen}
      isLoading={isLoading}
      type={ModalsConfirmationType.DELETE_CALL_HISTORY}
      title="Delete this call?"
      content="It leaves the history."
      confirmButtonText="Delete"
      cancelButtonText="Keep"
      onCancel={() => setIsOpen(false)}
      onConfirm={() => {
        setIsLoading(true);
        // Success closes the modal. Failure leaves it open and frees both buttons for another try.
        deleteCall().then(
          () => setIsOpen(false),
          () => setIsLoading(false),
        );
      }}
    />
  );
}

test('a confirmation is answered by its buttons alone, and by none while the action runs', async () => {
  const deletion = answerLater<void>();
  const deleteCall = vi.fn(deletion.request);
  await renderApp(<CallDeletion deleteCall={deleteCall} />);
  await expect.element(dialog).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  // `elementFromPoint` gives whatever lies on top in the corner of the window, outside the box, so
  // the click cannot be held up by an element that covers its target.
  await userEvent.click(document.elementFromPoint(5, 5) ?? document.body, { position: { x: 5, y: 5 } });
  // Still there and enabled: neither the key nor the click has closed the modal or started the
  // action.
  await expect.element(confirmButton).toBeEnabled();

  await confirmButton.click();
  await expect.element(confirmButton).toBeDisabled();
  await expect.element(cancelButton).toBeDisabled();
  // The answer is held back until here, so that the loading state lasts while the buttons are
  // checked.
  deletion.answer();
  await expect.element(dialog).not.toBeInTheDocument();
  expect(deleteCall).toHaveBeenCalledOnce();
});

test.each([
  { isBusiness: true, color: '#2dd08c' },
  { isBusiness: false, color: '#32a8ff' },
])('button and drawing have the colour of the edition (business: $isBusiness)', async ({ isBusiness, color }) => {
  const { store } = await renderApp(
    <ModalsDialog
      type={ModalsDialogType.SUCCESS}
      title="Bought"
      content="Thank you"
      buttonText="Close"
      onButtonClick={() => {}}
    />,
  );
  // Sent after the first render, so the card has to follow a change of the user data while it is
  // mounted.
  store.dispatch(updateUserData({ userId: 'ann', b2bUser: isBusiness }));
  const drawing = page.getByTestId('modal-dialog-content').element().querySelector('svg');
  await expect.element(drawing).toHaveStyle({ color });
  const button = page.getByRole('button', { name: 'Close' }).element();
  // Read once, without a retry: the check of the drawing above has already waited for its colour,
  // and both colours come from the same render.
  expect(getComputedStyle(button).getPropertyValue('--fill')).toBe(color);
});

test('after an action that failed, the focus is back on the button that confirms', async () => {
  let fail = () => {};
  await renderApp(
    <CallDeletion
      deleteCall={() =>
        new Promise((_resolve, reject) => {
          // Keeps `reject` outside the promise, so that the test picks the moment of the failure.
          fail = reject;
        })
      }
    />,
  );
  // The open dialog has the focus, so one Tab reaches the first button, which confirms, and Enter
  // presses it.
  await userEvent.keyboard('{Tab}{Enter}');
  // A disabled button cannot keep the focus, so the dialog has it while the action runs.
  await expect.element(page.getByRole('dialog')).toHaveFocus();
  fail();
  await expect.element(confirmButton).toHaveFocus();
});

test.each([
  { width: 480, height: 300 },
  { width: 640, height: 400 },
])('in a zoomed window of $width by $height the question stands in sight above its buttons', async (size) => {
  // Registered before the resize, so that the window gets its size back even if a check fails.
  // Otherwise the tests after this one would run in the small window.
  onTestFinished(() => page.viewport(1280, 800));
  await page.viewport(size.width, size.height);
  await renderApp(<CallDeletion deleteCall={async () => {}} />);
  // A ratio of 1 asks for the whole button inside the window; an edge of it is not enough.
  await expect.element(cancelButton).toBeInViewport({ ratio: 1 });
  const text = page.getByText('It leaves the history.').element().getBoundingClientRect();
  expect(text.bottom).toBeLessThanOrEqual(confirmButton.element().getBoundingClientRect().top);
});

test('in a modal, the card of an outcome is a dialog with the name of its title and the focus', async () => {
  // `Modal` gets no name here, so the name of the dialog has to come from the heading in the card.
  await renderApp(
    <Modal isOpen>
      <ModalsDialog
        type={ModalsDialogType.SUCCESS}
        title="Bought"
        content=""
        buttonText="Close"
        onButtonClick={() => {}}
      />
    </Modal>,
  );
  await expect.element(page.getByRole('dialog', { name: 'Bought' })).toHaveFocus();
});
