import { useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { postponeDialogs } from '#ui/dialog-order/dialogTurns.ts';
import { Menu } from '#ui/menu/Menu.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { Search } from '#ui/search/Search.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { useModalInstance } from './ModalInstance.ts';
import { ModalProvider, type StackableModalRegistry } from './ModalProvider.tsx';
import { ModalId } from './modalIds.ts';
import { closeAllModals, closeModal, modalStackStore, showModal } from './modalStackStore.ts';

const boxStyle = { padding: 60, background: 'white', borderRadius: 20 };

function DialPad({ prefilledPhoneNumber = '' }) {
  const [number, setNumber] = useState(prefilledPhoneNumber);
  return (
    <section style={boxStyle}>
      <input aria-label="Number" value={number} onChange={(event) => setNumber(event.target.value)} />
    </section>
  );
}

function UseCredits() {
  const { close } = useModalInstance();
  return (
    <section style={boxStyle}>
      <button type="button" onClick={() => close(true)}>
        Use credits
      </button>
    </section>
  );
}

const modals: StackableModalRegistry = {
  DIALPAD: DialPad,
  USE_CREDITS_FOR_SMS: UseCredits,
  PURCHASE_CREDITS: () => {
    throw new Error('cannot be drawn');
  },
};

test('the top dialog alone is shown, and the one under it comes back with what was typed', async () => {
  onTestFinished(closeAllModals);
  const screen = await renderApp(
    <ModalProvider modals={modals}>
      <button type="button" onClick={() => void showModal(ModalId.DIALPAD, { prefilledPhoneNumber: '33612345678' })}>
        Dial
      </button>
    </ModalProvider>,
  );
  await screen.getByRole('button', { name: 'Dial' }).click();
  await expect.element(screen.getByLabelText('Number')).toHaveValue('33612345678');
  await screen.getByLabelText('Number').fill('33612');
  expect(document.body.style.overflow).toBe('hidden');

  const answer = showModal(ModalId.USE_CREDITS_FOR_SMS, { categoryId: '7' }, { dismissable: false });
  await expect.element(screen.getByText('1 of 2')).toBeVisible();
  await expect.element(screen.getByLabelText('Number')).not.toBeVisible();
  await userEvent.keyboard('{Escape}');
  await screen.getByRole('button', { name: 'Use credits' }).click();
  expect(await answer).toBe(true);

  await expect.element(screen.getByLabelText('Number')).toHaveValue('33612');
  await expect.element(screen.getByLabelText('Number')).toBeVisible();
  await expect.element(screen.getByLabelText('Number')).toHaveFocus();

  // Shown again while it still fades out, it starts afresh.
  closeModal(ModalId.DIALPAD);
  void showModal(ModalId.DIALPAD, { prefilledPhoneNumber: '33687654321' });
  await expect.element(screen.getByLabelText('Number')).toHaveValue('33687654321');
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(modalStackStore.getSnapshot()).toEqual({ modalStack: [], peakStackSize: 0 }));
  expect(document.body.style.overflow).toBe('');
  expect(screen.getByLabelText('Number').query()).toBeNull();
  await expect.element(screen.getByRole('button', { name: 'Dial' })).toHaveFocus();
});

test('a dialog that does not exist, or breaks, answers its opener and leaves the page as it was', async () => {
  const screen = await renderApp(<ModalProvider modals={modals}>the page</ModalProvider>);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(await showModal(ModalId.CONFIRM_ADDRESS, {})).toBeUndefined();
  expect(toastNotifications.getState().toasts).toHaveLength(0);
  expect(await showModal(ModalId.PURCHASE_CREDITS, {})).toBeUndefined();
  expect(toastNotifications.getState().toasts).toHaveLength(1);
  await vi.waitFor(() => expect(modalStackStore.getSnapshot().modalStack).toEqual([]));
  await expect.element(screen.getByText('the page')).toBeVisible();
});

test('a dialog that was closed while no page could draw it does not hold the next page', async () => {
  void showModal(ModalId.DIALPAD, {});
  closeModal(ModalId.DIALPAD);
  await renderApp(<ModalProvider modals={modals}>the page</ModalProvider>);
  await vi.waitFor(() => expect(modalStackStore.getSnapshot().modalStack).toEqual([]));
  expect(document.body.style.overflow).toBe('');
});

function Note() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <Modal isOpen={isOpen} onClose={() => setIsOpen(false)}>
      <section style={boxStyle}>
        <input aria-label="Note" />
      </section>
    </Modal>
  );
}

function stopClock() {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  onTestFinished(() => {
    // Otherwise the dialogs of the next test would wait for them.
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
  });
}

test('a dialog that comes by itself waits until a field of the page is left, and the click that leaves it is over', async () => {
  onTestFinished(closeAllModals);
  stopClock();
  const screen = await renderApp(
    <ModalProvider modals={modals}>
      <input aria-label="Message" />
    </ModalProvider>,
  );
  await screen.getByLabelText('Message').fill('Call ');
  void showModal(ModalId.DIALPAD, {}, { comesByItself: 'whenFree' });
  await userEvent.keyboard('back');
  await expect.element(screen.getByLabelText('Message')).toHaveValue('Call back');
  await userEvent.keyboard('{Tab}');
  vi.advanceTimersByTime(100);
  await expect.element(screen.getByLabelText('Number')).not.toBeInTheDocument();
  vi.advanceTimersByTime(1000);
  await expect.element(screen.getByLabelText('Number')).toBeVisible();
});

test('a dialog that comes by itself waits until an open menu has closed', async () => {
  onTestFinished(closeAllModals);
  stopClock();
  const screen = await renderApp(
    <ModalProvider modals={modals}>
      <Menu usePortal>
        <Menu.Trigger>
          <button type="button">Actions</button>
        </Menu.Trigger>
        <Menu.Content>
          <Menu.Item>Delete</Menu.Item>
        </Menu.Content>
      </Menu>
    </ModalProvider>,
  );
  await screen.getByRole('button', { name: 'Actions' }).click();
  await expect.element(screen.getByRole('menu')).toHaveFocus();
  void showModal(ModalId.DIALPAD, {}, { comesByItself: 'whenFree' });
  await userEvent.keyboard('{ArrowDown}');
  vi.advanceTimersByTime(10_000);
  await expect.element(screen.getByLabelText('Number')).not.toBeInTheDocument();

  await userEvent.keyboard('{Escape}');
  await expect.element(screen.getByRole('button', { name: 'Actions' })).toHaveFocus();
  vi.advanceTimersByTime(10_000);
  await expect.element(screen.getByLabelText('Number')).toBeVisible();
});

test('a second Escape in a hurry does not close the dialog that comes next', async () => {
  onTestFinished(closeAllModals);
  stopClock();
  const screen = await renderApp(
    <ModalProvider modals={modals}>
      <Note />
    </ModalProvider>,
  );
  void showModal(ModalId.DIALPAD, {}, { comesByItself: 'whenFree' });
  await screen.getByLabelText('Note').click();
  await userEvent.keyboard('{Escape}');
  await expect.element(screen.getByLabelText('Note')).not.toBeInTheDocument();
  await userEvent.keyboard('{Escape}');
  vi.advanceTimersByTime(1000);
  await expect.element(screen.getByLabelText('Number')).toBeVisible();
});

test.each(['the page', 'a dialog of the stack'])(
  'dialogs that come by themselves wait while the user types in a modal of %s, and then come one after the other',
  async (owner) => {
    onTestFinished(closeAllModals);
    const screen = await renderApp(
      <ModalProvider modals={{ ...modals, NEW_THREAD: Note }}>{owner === 'the page' && <Note />}</ModalProvider>,
    );
    if (owner !== 'the page') void showModal(ModalId.NEW_THREAD, {});
    await screen.getByLabelText('Note').fill('Call ');
    void showModal(ModalId.DIALPAD, {}, { comesByItself: 'whenFree' });
    void showModal(ModalId.USE_CREDITS_FOR_SMS, { categoryId: '7' }, { comesByItself: 'whenFree' });
    await userEvent.keyboard('back');
    await expect.element(screen.getByLabelText('Note')).toHaveValue('Call back');
    await expect.element(screen.getByLabelText('Number')).not.toBeInTheDocument();

    await userEvent.keyboard('{Escape}');
    if (owner !== 'the page') closeModal(ModalId.NEW_THREAD);
    await screen.getByLabelText('Number').fill('33612');
    await userEvent.keyboard('{Escape}');
    await expect.element(screen.getByRole('button', { name: 'Use credits' })).toBeVisible();
    await expect.element(screen.getByRole('dialog')).toHaveFocus();
  },
);

const NextProspect = () => <section style={boxStyle}>Next prospect</section>;

test('during a call only the next step comes; after it what can wait, also above the choice for the next call', async () => {
  onTestFinished(closeAllModals);
  const endCall = postponeDialogs();
  const screen = await renderApp(
    <ModalProvider modals={{ ...modals, POWER_DIALER_PRE_CALL: NextProspect }}>the page</ModalProvider>,
  );
  void showModal(ModalId.POWER_DIALER_PRE_CALL, {}, { comesByItself: 'asBackdrop' });
  void showModal(ModalId.DIALPAD, {}, { comesByItself: 'whenFree' });
  void showModal(ModalId.USE_CREDITS_FOR_SMS, { categoryId: '7' }, { comesByItself: 'asNextStep' });
  await screen.getByRole('button', { name: 'Use credits' }).click();
  await expect.element(screen.getByText('Next prospect')).toBeVisible();
  expect(screen.getByText(/^\d of \d$/).query()).toBeNull();
  expect(screen.getByLabelText('Number').query()).toBeNull();

  endCall();
  await expect.element(screen.getByLabelText('Number')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(screen.getByText('Next prospect')).toBeVisible();
});

function Campaign() {
  const [isCallOver, setIsCallOver] = useState(false);
  const endCall = () => {
    setIsCallOver(true);
    void showModal(ModalId.USE_CREDITS_FOR_SMS, { categoryId: '7' }, { comesByItself: 'asNextStep' });
    void showModal(ModalId.POWER_DIALER_PRE_CALL, {}, { comesByItself: 'asBackdrop' });
  };
  return (
    <>
      <textarea aria-label="Message" />
      {!isCallOver &&
        createPortal(
          <button type="button" onClick={endCall}>
            End call
          </button>,
          document.body,
        )}
    </>
  );
}

test('a campaign goes on, though the focus comes back to a half-written text after each step', async () => {
  onTestFinished(closeAllModals);
  const screen = await renderApp(
    <ModalProvider modals={{ ...modals, POWER_DIALER_PRE_CALL: NextProspect }}>
      <Campaign />
    </ModalProvider>,
  );
  await screen.getByLabelText('Message').fill('As discussed');
  await screen.getByRole('button', { name: 'End call' }).click();
  await screen.getByRole('button', { name: 'Use credits' }).click();
  await expect.element(screen.getByText('Next prospect')).toBeVisible();
});

test('a dialog that comes by itself lets the user finish a search, but does not wait until the field is left', async () => {
  onTestFinished(closeAllModals);
  const screen = await renderApp(
    <ModalProvider modals={modals}>
      <Search aria-label="Search" />
    </ModalProvider>,
  );
  await screen.getByLabelText('Search').fill('An');
  void showModal(ModalId.DIALPAD, {}, { comesByItself: 'whenFree' });
  await userEvent.keyboard('n');
  expect(screen.getByLabelText('Number').query()).toBeNull();
  await expect.element(screen.getByLabelText('Search')).toHaveValue('Ann');
  await expect.element(screen.getByLabelText('Number')).toBeVisible();
});

/** Opens and closes a dialog on the stopped clock: of the pauses before it, none is left. */
async function endEarlierPauses() {
  const useCredits = page.getByRole('button', { name: 'Use credits' });
  void showModal(ModalId.USE_CREDITS_FOR_SMS, { categoryId: '7' }, { comesByItself: 'asNextStep' });
  await useCredits.click();
  await expect.element(useCredits).not.toBeInTheDocument();
  vi.advanceTimersByTime(10_000);
}

/** As in a conversation: once the message is sent, the field is empty and has the focus. */
function Chat() {
  const field = useRef<HTMLTextAreaElement>(null);
  const send = () => {
    if (field.current) field.current.value = '';
    field.current?.focus();
  };
  return (
    <>
      <textarea ref={field} aria-label="Message" />
      <button type="button" onClick={send}>
        Send
      </button>
    </>
  );
}

test.each([
  { when: 'at once', pauseMs: 0 },
  { when: 'after a pause', pauseMs: 2000 },
])(
  'a dialog that comes when a message is sent $when does not take the beginning of the next one',
  async ({ pauseMs }) => {
    onTestFinished(closeAllModals);
    stopClock();
    const screen = await renderApp(
      <ModalProvider modals={modals}>
        <Chat />
      </ModalProvider>,
    );
    await endEarlierPauses();

    const message = screen.getByLabelText('Message');
    await message.fill('On my way');
    void showModal(ModalId.DIALPAD, {}, { comesByItself: 'asNextStep' });
    await expect.element(message).toHaveFocus();
    vi.advanceTimersByTime(pauseMs);
    await screen.getByRole('button', { name: 'Send' }).click();
    vi.advanceTimersByTime(500);
    await userEvent.keyboard('See you');
    vi.advanceTimersByTime(10_000);
    await expect.element(message).toHaveValue('See you');
    expect(screen.getByLabelText('Number').query()).toBeNull();
  },
);

test('the rest of a code that is typed on the keypad of a call does not go into the dialog that comes after the call', async () => {
  onTestFinished(closeAllModals);
  stopClock();
  const screen = await renderApp(
    <ModalProvider modals={modals}>
      <button type="button">1</button>
    </ModalProvider>,
  );
  await endEarlierPauses();

  await screen.getByRole('button', { name: '1' }).click();
  await userEvent.keyboard('1');
  void showModal(ModalId.DIALPAD, {}, { comesByItself: 'asNextStep' });
  await userEvent.keyboard('2');
  vi.advanceTimersByTime(500);
  await expect.element(screen.getByText('1')).toBeVisible();
  expect(screen.getByLabelText('Number').query()).toBeNull();
  vi.advanceTimersByTime(1000);
  await expect.element(screen.getByLabelText('Number')).toBeVisible();
});

test('a dialog that waits for its turn opens at once when the user asks for it', async () => {
  onTestFinished(closeAllModals);
  onTestFinished(postponeDialogs());
  const screen = await renderApp(<ModalProvider modals={modals}>the page</ModalProvider>);
  void showModal(ModalId.DIALPAD, { prefilledPhoneNumber: '33612' }, { comesByItself: 'whenFree' });
  void showModal(ModalId.DIALPAD, {});
  await expect.element(screen.getByLabelText('Number')).toHaveValue('33612');
});
