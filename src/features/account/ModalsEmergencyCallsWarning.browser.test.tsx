/*
 * Drives the emergency call warning from the user flag to its dismissal, and checks that Escape
 * does not close it while the button does.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { useEmergencyCallsWarning } from '#core/startup/useEmergencyCallsWarning.ts';
import { updateUserData } from '#core/user/state.ts';
import { renderApp } from '#testing/renderApp.tsx';
import ModalsEmergencyCallsWarning from './ModalsEmergencyCallsWarning.tsx';

/**
 * The hook needs a component inside the rendered app, and it is what opens the dialog; the test
 * never calls showModal itself.
 */
function Program() {
  useEmergencyCallsWarning();
  return <ModalProvider modals={{ EMERGENCY_CALLS_WARNING: ModalsEmergencyCallsWarning }}>the page</ModalProvider>;
}

test('only who says that they have understood goes on', async () => {
  const { store, ...screen } = await renderApp(<Program />);
  // Set after the render, so the hook has to react to a change and not just to the state at the
  // start.
  store.dispatch(updateUserData({ showEmergencyCallsWarning: true }));
  const button = screen.getByRole('button', { name: 'I understand' });
  await expect.element(screen.getByRole('heading', { name: "Can't use for emergency calls" })).toBeVisible();

  await userEvent.keyboard('{Escape}');
  // Another press: had the first one closed the dialog, the button would be out of reach by now.
  await button.click();
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument();
});
