/*
 * Runs the top bar's action buttons, their dropdown and their dialogs in a real browser page.
 * Every test renders through `show`, which builds a store around one thread and the contact Ann,
 * and takes fake services where a test needs a refusal or a delay. The tests then act as a user
 * would, by role and accessible name, and read the outcome from the page, the toasts or the
 * recorded service calls.
 */
import type { ComponentProps } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { toStoredContact } from '#core/contacts/contactIndex.ts';
import { setActiveIntegrations } from '#core/contacts/integrations/state.ts';
import { setActiveContactId, setSimpleContacts } from '#core/contacts/state.ts';
import { answerLater } from '#testing/answerLater.ts';
import { createCaller, office } from '#testing/caller.ts';
import { textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import type { TestStoreOptions } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { InfoTopBarActions } from './InfoTopBarActions.tsx';

type Props = Partial<ComponentProps<typeof InfoTopBarActions>>;

/**
 * Digits without a plus, the form in which the bar and the thread get the number. The stored
 * contact holds it both with and without the plus.
 */
const ANN = '33612345678';
const ann = toStoredContact({ id: 'ann', firstName: 'Ann', phones: [{ number: `+${ANN}`, normalNumber: ANN }] });
/**
 * What the fake services reject with. Its description is the toast text that most refusals are
 * expected to show; a failed unblock has a text of its own.
 */
const refusal = { code: 'internal.error', status: 209, description: 'Try again later' };

// The toasts live outside the store that `show` returns, so without this reset the messages of one
// test would be counted in the next.
beforeEach(() => toastNotifications.reset());

/**
 * Renders the bar as a call from Ann's number with no contact passed, unless the props say
 * otherwise. They are spread last, so even an empty `phoneNumberOrEmpty` replaces the default. The
 * thread has two recipients, which only the group test looks at. The store is returned for tests
 * that change the selection afterwards.
 */
async function show(props: Props, services: TestStoreOptions['services'] = {}) {
  const thread = threadWithAnn({ targetPhoneNumbers: [ANN, '33700000000'] });
  const state = {
    ...createCaller().state,
    threads: { data: [thread], activeThreadId: thread.threadId },
    messages: { data: { [thread.threadId]: [textFromAnn('1')] } },
  };
  const { store } = await renderApp(
    <div style={{ display: 'flex', justifyContent: 'end' }}>
      <InfoTopBarActions type="PAGE_CALLS" phoneNumberOrEmpty={ANN} category={office} {...props} />
    </div>,
    { state, services },
  );
  // Dispatched once the page is up, on top of the initial state. Ann becomes the active contact,
  // and the two integrations give the export dialog its two rows.
  store.dispatch(setSimpleContacts([ann]));
  store.dispatch(setActiveContactId(ann.id));
  store.dispatch(setActiveIntegrations(['Alpha', 'Beta'].map((name) => ({ id: name, name, titleLabel: '' }))));
  return store;
}

/**
 * The exact match matters: by default a name matches as a substring, so "Export" would also find
 * "Exported" and spoil the count at the end of the export test.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const item = (name: string) => page.getByRole('menuitem', { name });
/**
 * Joins the names in page order, so one string comparison checks presence, absence and order
 * together. An element without an `aria-label` is named by its text.
 */
const getNames = (role: 'button' | 'menuitem') =>
  page
    .getByRole(role)
    .elements()
    .map((element) => element.ariaLabel ?? element.textContent)
    .join(', ');
const getToasts = () => toastNotifications.getState().toasts.map(({ message }) => message);
/**
 * Expects the menu to be closed, since it starts by opening it.
 */
async function choose(name: string) {
  await button('More actions').click();
  await item(name).click();
}

// `buttons` holds what stands before the menu button and ends in a comma and a space, because the
// test appends "More actions" to it. "Call, " becomes "Call, More actions", and an empty string
// leaves the menu button alone.
test.each<{ of: string; props: Props; buttons: string; items: string }>([
  {
    of: 'a call from a stranger',
    props: {},
    buttons: 'Call, Send a message, ',
    items: 'Add to contacts, Block number, Delete call',
  },
  { of: 'a spam call', props: { isCallbackDisabled: true }, buttons: '', items: 'Block number, Delete call' },
  { of: 'a call from the service', props: { phoneNumberOrEmpty: '33199000001' }, buttons: '', items: 'Delete call' },
  { of: 'a hidden caller', props: { phoneNumberOrEmpty: '' }, buttons: 'Call, Send a message, ', items: 'Delete call' },
  {
    of: "a contact's voicemail",
    props: { type: 'PAGE_VOICEMAILS', contact: ann },
    buttons: 'Call, Send a message, ',
    items: 'Contact information, Mark as favourite, Block contact, Delete voicemail',
  },
  {
    of: 'a conversation',
    props: { type: 'PAGE_MESSAGES' },
    buttons: 'Call, ',
    items: 'Mark as unread, Add to contacts, Block number, Delete conversation',
  },
  {
    of: 'a group',
    props: { type: 'PAGE_MESSAGES_GROUP' },
    buttons: 'Recipients info, ',
    items: 'Mark as unread, Delete conversation',
  },
  {
    of: 'a contact',
    props: { type: 'PAGE_CONTACTS', contact: ann },
    buttons: 'Mark as favourite, Edit contact, ',
    items: 'Export to CRM, Block contact, Delete contact',
  },
])('the top bar of $of offers: $items', async ({ props, buttons, items }) => {
  await show(props);
  // The menu has to be open before its items are read, as a closed menu is not in the document.
  await button('More actions').click();
  expect([getNames('button'), getNames('menuitem')]).toEqual([`${buttons}More actions`, items]);
});

test('the dropdown works by keyboard, and a dialog gives the focus back to its button', async () => {
  // A disabled callback takes away the call and message buttons, so the first Tab lands on "More
  // actions".
  await show({ isCallbackDisabled: true });
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(item('Block number')).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument();

  // These keys go to whatever has the focus, so this step also relies on Escape having given it
  // back to the menu button.
  await userEvent.keyboard('{ArrowUp}{Enter}');
  await button('Keep it').click();
  await expect.element(button('More actions')).toHaveFocus();
});

test.each([
  {
    action: 'Mark as favourite',
    services: { contactsService: { toggleContactIsFavorite: () => Promise.reject(refusal) } },
  },
  { action: 'Block contact', services: { contactsService: { toggleContactIsBlocked: () => Promise.reject(refusal) } } },
  { action: 'Mark as unread', services: { threadsService: { markThreadsAsUnread: () => Promise.reject(refusal) } } },
])('a refused "$action" shows one toast', async ({ action, services }) => {
  // A conversation with a known contact has all three actions in its menu, so one setup serves
  // every row of the table.
  await show({ type: 'PAGE_MESSAGES', contact: ann }, services);
  await choose(action);
  await expect.poll(getToasts).toEqual(['Try again later']);
});

test('a number is blocked once however often the item is pressed, and a failed unblock is told', async () => {
  // The first request stays open until `answer` is called, which leaves time to press the item
  // again while it is pending. Every later call is refused.
  const { request, answer } = answerLater<undefined>();
  const blockNumber = vi.fn().mockImplementationOnce(request).mockRejectedValue(refusal);
  await show({}, { privacyService: { blockNumber } });
  await choose('Block number');
  // The clicked item still has the focus, so Enter presses it a second time before the first
  // answer has come.
  await userEvent.keyboard('{Enter}');
  answer(undefined);
  await item('Unblock number').click();

  // Sorted so that the order in which the two toasts appear does not matter.
  await expect
    .poll(() => getToasts().sort())
    .toEqual(['Please retry unblocking the number', 'You will not receive calls and SMS from this number']);
  // One call for the block and one for the unblock. A third would mean that the extra Enter got
  // through.
  expect(blockNumber).toHaveBeenCalledTimes(2);
});

test('a double click on "Block contact" does not unblock again', async () => {
  const toggleContactIsBlocked = vi.fn().mockResolvedValue({});
  await show({ type: 'PAGE_CONTACTS', contact: ann }, { contactsService: { toggleContactIsBlocked } });
  await button('More actions').click();
  await item('Block contact').dblClick();
  // Comparing the full list of calls also rules out a second one with `blocked: false`, which a
  // toggle would send if the second click counted.
  expect(toggleContactIsBlocked.mock.calls).toEqual([[{ simpleContactId: 'ann', blocked: true }]]);
});

test('a refused delete is told and can be tried again, but never for a record selected since', async () => {
  const deleteContact = vi.fn().mockRejectedValue(refusal);
  const store = await show({ type: 'PAGE_CONTACTS', contact: ann }, { contactsService: { deleteContact } });
  await choose('Delete contact');
  await button('Delete').click();
  await expect.poll(getToasts).toEqual(['Try again later']);
  // The refusal leaves the dialog open with its button usable, which is what makes another try
  // possible.
  await expect.element(button('Delete')).toBeEnabled();

  // Another contact becomes active while the dialog is still open for Ann. It has to close, or its
  // button would act on a record the user has left.
  store.dispatch(setActiveContactId('ben'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('each CRM has its own export, the dialog waits for them, and the next opening starts afresh', async () => {
  const { request, answer } = answerLater<undefined>();
  // The first export, Alpha's, hangs until `answer`, and the second, Beta's, is refused, so both
  // outcomes show side by side.
  const exportContact = vi.fn().mockImplementationOnce(request).mockRejectedValue(refusal);
  await show({ type: 'PAGE_CONTACTS', contact: ann }, { integrationsService: { exportContact } });
  await choose('Export to CRM');
  await button('Export').first().click();
  await button('Export').last().click();
  // Alpha is still pending here. Escape must not close the dialog, or the next click would find no
  // "conditions" button; going there and back must not lose the state of the exports either.
  await userEvent.keyboard('{Escape}');
  await button('conditions').click();
  await button('Back').click();
  answer(undefined);

  await expect.element(button('Exported')).toBeVisible();
  await expect.element(button('Retry')).toBeVisible();
  expect(exportContact.mock.calls).toEqual(
    ['Alpha', 'Beta'].map((integrationName) => [{ contactId: 'ann', integrationName }]),
  );
  expect(getToasts()).toHaveLength(1);

  await button('Close').click();
  // Waits until the dialog has left the page, so that the count below can only come from the new
  // opening.
  await expect.element(page.getByText('Export contact to CRM')).not.toBeInTheDocument();
  await choose('Export to CRM');
  // Two plain "Export" buttons mean that neither "Exported" nor "Retry" was carried over.
  await expect.poll(() => button('Export').elements()).toHaveLength(2);
});

test("a group's recipients are listed by name where they have one", async () => {
  await show({ type: 'PAGE_MESSAGES_GROUP' });
  await button('Recipients info').click();
  // The texts of a row run together, hence no space between "Ann" and her number. The second
  // recipient has no contact and shows the number only.
  await expect
    .element(page.getByRole('dialog'))
    .toHaveTextContent(/2 recipients.*Ann\+33 6 12 34 56 78.*\+33 7 00 00 00 00/);
});
