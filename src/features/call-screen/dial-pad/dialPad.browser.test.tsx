import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setAllCategories } from '#core/categories/state.ts';
import type { Category } from '#core/categories/types.ts';
import { setSimpleContacts } from '#core/contacts/state.ts';
import { setMicrophonePermission } from '#core/interface/browser-permissions/state.ts';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import type { ModalProps } from '#core/modals/modalIds.ts';
import { closeAllModals, showModal } from '#core/modals/modalStackStore.ts';
import { setCalls } from '#core/sip/actions.ts';
import { updateUserData } from '#core/user/state.ts';
import { createCaller, office } from '#testing/caller.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import ModalsDialpad from '../ModalsDialpad.tsx';

beforeEach(() => {
  toastNotifications.reset();
  closeAllModals();
  // The first look at a real microphone takes seconds.
  vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockImplementation(() => Promise.resolve(new MediaStream()));
});
afterEach(() => {
  vi.restoreAllMocks();
});

const workshop: Category = { ...office, id: 'workshop', name: 'Workshop', callEnabled: false };
const expired: Category = { ...office, virtualPhoneNumber: { ...office.virtualPhoneNumber, planStatus: 'EXPIRED' } };
const ann = {
  id: 'ann',
  firstName: 'Ann',
  lastName: 'Smith',
  categoryId: workshop.id,
  phones: [
    { number: '01 70 00 00 01', normalNumber: '33170000001', type: 'work' },
    { number: '06 12 34 56 78', normalNumber: '33612345678', type: 'mobile' },
  ],
};

async function openDialPad(situation: Parameters<typeof createCaller>[0] = {}, props: ModalProps['DIALPAD'] = {}) {
  const caller = createCaller(situation);
  const { store } = await renderApp(
    <ModalProvider modals={{ DIALPAD: ModalsDialpad }}>
      <ToastNotificationContainer />
    </ModalProvider>,
    { ...caller, state: { ...caller.state, contacts: { simpleContacts: [ann] as never } } },
  );
  void showModal('DIALPAD', props);
  const field = page.getByRole('combobox', { name: 'Enter name or number' });
  await expect.element(field).toBeInTheDocument();
  return { ...caller, store, field };
}

const callButton = () => page.getByRole('button', { name: 'Make a call' });

test('a number typed on the keys and the keyboard is called, and the dial pad leaves when it rings there', async () => {
  const { field, prepareOutgoingCall, store } = await openDialPad();
  await userEvent.keyboard('06123456');
  await page.getByRole('button', { name: '7', exact: true }).click();
  await page.getByRole('button', { name: '8', exact: true }).click();
  await expect.element(field).toHaveValue('+33 6 12 34 56 78');
  await field.click();
  await userEvent.keyboard('{Enter}');

  await vi.waitFor(() =>
    expect(prepareOutgoingCall).toHaveBeenCalledWith(
      expect.objectContaining({ calleeNumber: '+33612345678', categoryId: office.id }),
    ),
  );
  await expect.element(callButton()).toBeDisabled();
  await expect.element(field).toBeDisabled();

  store.dispatch(setCalls([callFromAnn('ann', { originator: 'local', statuses: { webRTC: 'ringing_180' } })]));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('a contact is found by name and chosen with the keyboard, with the number on which they are kept', async () => {
  const { field } = await openDialPad({ categories: [office, workshop] });
  await userEvent.keyboard('smi');
  await expect.element(page.getByRole('status').filter({ hasText: '2 results' })).toBeInTheDocument();
  await expect.element(field).toHaveAttribute('aria-expanded', 'true');
  await expect.element(page.getByRole('listbox')).toHaveAttribute('id', field.element().getAttribute('aria-controls'));
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');

  await expect.element(field).toHaveValue('+33 6 12 34 56 78');
  await expect.element(field).toHaveFocus();
  await expect.element(page.getByText('Ann Smith', { exact: true })).toBeVisible();
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: 'Workshop OFF' })).toBeVisible();

  await page.getByRole('button', { name: 'Clear' }).click();
  await expect.element(field).toHaveValue('');
  await expect.element(page.getByText('Ann Smith', { exact: true })).not.toBeInTheDocument();
});

test('whoever has scrolled through the contacts and types on sees the best of the new ones first', async () => {
  const { store } = await openDialPad();
  const people = Array.from({ length: 200 }, (_, index) => ({
    ...ann,
    id: `ann-${index}`,
    lastName: `Smith ${index}`,
  }));
  store.dispatch(setSimpleContacts(people));
  await userEvent.keyboard('smi');
  const list = page.getByRole('listbox').element();
  await expect.poll(() => list.childElementCount).toBe(80);
  list.scrollTo(0, list.scrollHeight);
  await expect.poll(() => list.childElementCount).toBe(160);

  await userEvent.keyboard('t');
  await expect.element(page.getByRole('option').first()).toBeInViewport();
  expect(list.childElementCount).toBe(80);
});

test('the number that calls can be changed with the keyboard', async () => {
  await openDialPad({ categories: [office, workshop] });
  const chosenNumber = page.getByTitle('Sending number');
  (chosenNumber.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}{ArrowDown}{Enter}');
  await expect.element(chosenNumber).toHaveTextContent('Workshop');
  await expect.element(chosenNumber).toHaveFocus();
});

test('the suggestions stay open for a press beside their rows; Escape closes them before the dial pad, and the arrow key opens them', async () => {
  const { field } = await openDialPad();
  const list = page.getByRole('listbox');
  await userEvent.keyboard('smi');
  await page.getByText('Search results').click();
  await userEvent.keyboard('th');
  await expect.element(field).toHaveValue('smith');
  await userEvent.keyboard('{ArrowDown}{Escape}');
  await expect.element(list).not.toBeInTheDocument();
  await expect.element(field).toHaveFocus();

  await userEvent.keyboard('{ArrowDown}');
  await expect.element(list).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(list).not.toBeInTheDocument();
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test.each([
  {
    fault: 'expired numbers only',
    categories: [expired],
    typed: '+33612345678',
    message: 'Calls are turned off',
    isFieldWrong: 'true',
  },
  { fault: 'a number switched off', categories: [workshop], typed: '+33612345678', message: 'Calls for Workshop' },
  { fault: 'an impossible number', typed: '+3361', message: 'Invalid phone number', isFieldWrong: 'true' },
  {
    fault: 'a number that the service refuses',
    typed: '+33612345678',
    refusal: 'invalid-callee-number',
    message: 'The number is invalid. Please check and try again.',
    isFieldWrong: 'true',
  },
  { fault: 'a failing service', typed: '+33612345678', refusal: 'internal.error', message: 'Try again later' },
])('a call with $fault: "$message"', async ({ categories, typed, refusal, message, isFieldWrong = 'false' }) => {
  const { field, prepareOutgoingCall } = await openDialPad({ categories });
  if (refusal) prepareOutgoingCall.mockRejectedValue({ code: refusal, description: 'Try again later' });
  await field.fill(typed);
  await callButton().click();
  await expect.element(page.getByRole('alert')).toHaveTextContent(message);
  await expect.element(field).toHaveAttribute('aria-invalid', isFieldWrong);
  if (refusal) await expect.element(field).toHaveFocus();
});

test('a number that came with a link is shown with its country, and a wrong one as wrong', async () => {
  const { field } = await openDialPad({}, { prefilledPhoneNumber: '0612345678' });
  await expect.element(field).toHaveValue('0612345678');
  await expect.element(field).toHaveAttribute('aria-invalid', 'true');
});

test('a number keeps its first 0 in a country that needs it, though it was chosen last', async () => {
  const { field, store } = await openDialPad();
  store.dispatch(updateUserData({ allowedCountries: { supported: [{ code: 'IT', name: 'Italy', phoneCode: '39' }] } }));
  await userEvent.keyboard('0331234567');
  await page.getByRole('button', { name: 'Flag of' }).click();
  await page.getByRole('option', { name: 'Italy' }).click();
  await expect.element(field).toHaveValue('+39 0331 234567');
});

test('a number typed without its country is called in that of the user', async () => {
  const { field, prepareOutgoingCall } = await openDialPad({ countryIsoCode: 'CH' });
  await userEvent.keyboard('0791234567');
  await expect.element(field).toHaveValue('+41 79 123 45 67');
  await callButton().click();
  await vi.waitFor(() =>
    expect(prepareOutgoingCall).toHaveBeenCalledWith(expect.objectContaining({ calleeNumber: '+41791234567' })),
  );
});

test('a dial pad opened by a link before the user has a number calls from the first one', async () => {
  const { store, prepareOutgoingCall } = await openDialPad(
    { categories: [] },
    { prefilledPhoneNumber: '+33612345678' },
  );
  store.dispatch(setAllCategories([office]));
  await callButton().click();
  await vi.waitFor(() => expect(prepareOutgoingCall).toHaveBeenCalled());
});

test('the dial pad waits for the microphone and for calls, and then leaves the focus to who is typing', async () => {
  const { field, store } = await openDialPad({ microphone: 'prompt' });
  await expect.element(field).toBeDisabled();
  store.dispatch(setMicrophonePermission('granted'));
  await expect.element(field).toHaveFocus();
  await expect.element(callButton()).toBeEnabled();
  await userEvent.keyboard('ann');

  store.dispatch(setCalls([callFromAnn('ann', { statuses: { webRTC: 'active' } })]));
  await expect.element(field).toBeDisabled();
  const note = document.createElement('textarea');
  document.body.append(note);
  onTestFinished(() => note.remove());
  note.focus();
  store.dispatch(setCalls([]));
  await expect.element(field).toBeEnabled();
  expect(note).toHaveFocus();
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument();
});
