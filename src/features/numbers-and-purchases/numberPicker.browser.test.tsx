/*
 * Browser tests of two hooks: the prompt to turn on a number that is off, and the answer to
 * whether a number can send SMS and MMS. Small components call the hooks inside the real app
 * wrapper, and the tests look at the toasts or at the printed result. The toast store is shared
 * between tests, so it is reset before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { Category } from '#core/categories/types.ts';
import { createCaller, office } from '#testing/caller.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { useCategoryMessagingCapabilities } from './useCategoryMessagingCapabilities.ts';
import { useCategoryOffPrompt } from './useCategoryOffPrompt.ts';

beforeEach(() => toastNotifications.reset());

/**
 * Off for both uses, so calls and messages each have a reason to ask.
 */
const offNumber: Category = { ...office, callEnabled: false, messageEnabled: false };
const switchCategoryStatus = vi.fn();
const onTurnedOn = vi.fn();

/**
 * Each instance has its own `kind`, so two of them stand for two uses of the same number.
 */
function Asker({ kind }: { kind: 'calls' | 'messages' }) {
  const ask = useCategoryOffPrompt(kind);
  return (
    <button type="button" onClick={() => ask(offNumber, onTurnedOn)}>
      Use for {kind}
    </button>
  );
}

/**
 * Closed toasts can remain in the store with `visible` false, so they are left out of the counts.
 */
const getOpenToasts = () => toastNotifications.getState().toasts.filter(({ visible }) => visible);

test('the user is asked once for each use of a number, until they answer or leave the screen', async () => {
  const { rerender } = await renderAskers();
  const forCalls = page.getByRole('button', { name: 'Use for calls' });
  await forCalls.click();
  await forCalls.click();
  await page.getByRole('button', { name: 'Use for messages' }).click();
  // Three clicks give two prompts, because the second click for calls adds none. The newest comes
  // first.
  expect(getOpenToasts().map(({ heading }) => heading)).toEqual(['Messages are turned OFF', 'Calls are turned OFF']);

  await page.getByRole('button', { name: 'Cancel' }).last().click();
  // The last Cancel belongs to the prompt for calls. That is why asking for calls again brings the
  // count back to two: an answered prompt may be shown anew.
  expect(getOpenToasts()).toHaveLength(1);
  await forCalls.click();
  expect(getOpenToasts()).toHaveLength(2);

  // Both askers are unmounted here while the toast container stays, so the prompts must go because
  // their askers left.
  await rerender(<ToastNotificationContainer />);
  expect(getOpenToasts()).toEqual([]);
});

async function renderAskers() {
  const caller = createCaller({ categories: [offNumber] });
  // The mocks live as long as the module, so calls and answers of an earlier test are cleared
  // first. By default the switch succeeds.
  switchCategoryStatus.mockReset().mockResolvedValue({});
  onTurnedOn.mockReset();
  return renderApp(
    <>
      <Asker kind="calls" />
      <Asker kind="messages" />
      <ToastNotificationContainer />
    </>,
    { ...caller, services: { ...caller.services, categoriesService: { switchCategoryStatus } } },
  );
}

test('a number that could not be switched on can be tried again; then the user goes on with what they wanted', async () => {
  await renderAskers();
  // Set after `renderAskers`, which would reset it. It fails the first attempt only; the second
  // gets the default success.
  switchCategoryStatus.mockRejectedValueOnce({ code: 'internal.error', description: 'Try again later' });
  await page.getByRole('button', { name: 'Use for calls' }).click();
  const turnOn = page.getByRole('button', { name: 'Turn ON' });

  await turnOn.click();
  await expect.element(page.getByText('Try again later')).toBeVisible();
  expect(onTurnedOn).not.toHaveBeenCalled();

  await turnOn.click();
  await vi.waitFor(() => expect(onTurnedOn).toHaveBeenCalledOnce());
  // Turning the number on for calls must leave messages off.
  expect(switchCategoryStatus).toHaveBeenLastCalledWith(
    expect.objectContaining({ categoryId: office.id, enable: true, callEnable: true, messageEnable: false }),
  );
  // Looks for this one heading, not for an empty list, since other toasts may still be open.
  expect(getOpenToasts().map(({ heading }) => heading)).not.toContain('Calls are turned OFF');
});

/**
 * An `output` element has the implicit role `status`, by which the test finds the results in
 * document order.
 */
const Capabilities = ({ categoryId }: { categoryId?: string }) => (
  <output>{JSON.stringify(useCategoryMessagingCapabilities(categoryId))}</output>
);

// Without an id the hook answers for all numbers together: one mobile number is enough for SMS to
// be true. With an id it answers for that number, and an id that is not in the list counts as
// unable to send.
test('messages can be sent from a number that supports them', async () => {
  const withSupport = (id: string, smsSupported: boolean, mmsSupported: boolean): Category => ({
    ...office,
    id,
    virtualPhoneNumber: { ...office.virtualPhoneNumber, smsSupported, mmsSupported },
  });
  await renderApp(
    <>
      <Capabilities />
      <Capabilities categoryId="landline" />
      <Capabilities categoryId="mobile" />
      <Capabilities categoryId="gone" />
    </>,
    createCaller({ categories: [withSupport('landline', false, false), withSupport('mobile', true, false)] }),
  );
  expect(
    page
      .getByRole('status')
      .elements()
      .map(({ textContent }) => JSON.parse(textContent ?? '')),
  ).toEqual([
    { canAnyOfCategoriesSendSMS: true, canAnyOfCategoriesSendMMS: false },
    { canCategorySendSMS: false, canCategorySendMMS: false },
    { canCategorySendSMS: true, canCategorySendMMS: false },
    { canCategorySendSMS: false, canCategorySendMMS: false },
  ]);
});
