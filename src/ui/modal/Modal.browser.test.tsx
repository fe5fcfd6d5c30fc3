import { useState } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { type DialogTurn, postponeDialogs } from '../dialog-order/dialogTurns.ts';
import { PopupVertical } from '../popup/PopupVertical.tsx';
import { Select } from '../select/Select.tsx';
import { Modal } from './Modal.tsx';

const dialog = (name: string) => page.getByRole('dialog', { name });
const clickBeside = () =>
  userEvent.click(document.elementFromPoint(5, 5) ?? document.body, { position: { x: 5, y: 5 } });

function Transfer({ usePortal = false, onAsked = () => {} }) {
  const [isOpen, setIsOpen] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Open
      </button>
      <Modal isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <PopupVertical>
          <PopupVertical.Heading>Transfer</PopupVertical.Heading>
          <Select usePortal={usePortal} placeholder="Colleague">
            <Select.Item id="ann">Ann</Select.Item>
          </Select>
          <button type="button" onClick={() => setIsAsking(true)}>
            Transfer now
          </button>
        </PopupVertical>
      </Modal>
      <Modal
        isOpen={isAsking}
        onClose={() => {
          onAsked();
          setIsAsking(false);
        }}
      >
        <PopupVertical>
          <PopupVertical.Heading>Sure?</PopupVertical.Heading>
        </PopupVertical>
      </Modal>
    </>
  );
}

const takeFocus = (field: HTMLElement | null) => field?.focus();

/** `next` is the turn of the dialog that comes after the call. */
function Call({ next }: { next: DialogTurn }) {
  const [isEarlierFormDue, setIsEarlierFormDue] = useState(false);
  const [isOver, setIsOver] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setIsEarlierFormDue(true)}>
        Another call is over
      </button>
      <Modal isOpen={isEarlierFormDue} comesByItself="asNextStep">
        <textarea aria-label="Note on the other call" ref={takeFocus} />
      </Modal>
      <Modal isOpen comesByItself="whenFree">
        <p>How was the call?</p>
      </Modal>
      {!isOver && (
        <>
          <textarea aria-label="Note" />
          <button type="button" onClick={() => setIsOver(true)}>
            The other party hangs up
          </button>
        </>
      )}
      <Modal isOpen={isOver} comesByItself={next}>
        <textarea aria-label="Rest of the note" ref={takeFocus} />
      </Modal>
    </>
  );
}

const WRITE = 'Write the note';
const LEAVE = 'Leave the note';
const THINK = 'Think for a moment';
const EARLIER_CALL_ENDS = 'Another call is over';
const CALL_ENDS = 'The other party hangs up';

/** Gives the name of the field that gets the next letter. */
async function findFieldAfter(steps: readonly string[], next: DialogTurn) {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const stopPostponing = postponeDialogs();
  onTestFinished(() => {
    stopPostponing();
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
  });
  const screen = await render(<Call next={next} />);
  for (const step of steps) {
    if (step === WRITE) await screen.getByLabelText('Note', { exact: true }).fill('Wants a qu');
    else if (step === LEAVE) (screen.getByText(CALL_ENDS).element() as HTMLElement).focus();
    else if (step === THINK) vi.advanceTimersByTime(2000);
    else (screen.getByText(step).element() as HTMLElement).click();
    // The next letter comes in a task of its own.
    for (let turn = 0; turn < 50; turn++) await Promise.resolve();
  }
  return document.activeElement?.ariaLabel;
}

test.each([
  { others: 'none', next: 'asNextStep', steps: [WRITE, CALL_ENDS] },
  { others: 'one that waits', next: 'asNextStep', steps: [WRITE, EARLIER_CALL_ENDS, CALL_ENDS] },
  { others: 'one that waits for long', next: 'asNextStep', steps: [WRITE, EARLIER_CALL_ENDS, THINK, CALL_ENDS] },
  { others: 'one that is open', next: 'asNextStep', steps: [EARLIER_CALL_ENDS, THINK, WRITE, CALL_ENDS] },
  { others: 'one that waits', next: 'whenFree', steps: [WRITE, EARLIER_CALL_ENDS, CALL_ENDS] },
] as const)(
  'the rest of a note goes into no form but that of its call (next dialog: $next, forms of other calls: $others)',
  async ({ next, steps }) => {
    expect(await findFieldAfter(steps, next)).toBe(next === 'asNextStep' ? 'Rest of the note' : null);
  },
);

test('the form after a call covers no open dialog when the user had left his note', async () => {
  const steps = [EARLIER_CALL_ENDS, THINK, WRITE, LEAVE, CALL_ENDS];
  expect(await findFieldAfter(steps, 'asNextStep')).toBeNull();
});

test.each([{ usePortal: false }, { usePortal: true }])(
  'Escape closes an open list first, then the dialog (list in a portal: $usePortal)',
  async ({ usePortal }) => {
    await render(<Transfer usePortal={usePortal} />);
    await page.getByRole('button', { name: 'Open' }).click();
    await expect.element(dialog('Transfer')).toHaveFocus();
    await page.getByText('Colleague').click();
    await expect.element(page.getByRole('option', { name: 'Ann' })).toBeVisible();

    await userEvent.keyboard('{Escape}');
    await expect.element(page.getByRole('option', { name: 'Ann' })).not.toBeInTheDocument();
    await expect.element(dialog('Transfer')).toBeVisible();
    await userEvent.keyboard('{Escape}');
    await expect.element(dialog('Transfer')).not.toBeInTheDocument();
    await expect.element(page.getByRole('button', { name: 'Open' })).toHaveFocus();
  },
);

test('a dialog over a dialog closes by a click beside it, and leaves the page as the first one needs it', async () => {
  const onAsked = vi.fn();
  await render(<Transfer onAsked={onAsked} />);
  await page.getByRole('button', { name: 'Open' }).click();
  await page.getByRole('button', { name: 'Transfer now' }).click();
  await expect.element(dialog('Sure?')).toHaveFocus();
  await dialog('Sure?').click();
  await clickBeside();
  expect(onAsked).not.toHaveBeenCalled();
  await expect.element(dialog('Sure?')).not.toBeInTheDocument();
  expect(onAsked).toHaveBeenCalledOnce();
  await expect.element(page.getByRole('button', { name: 'Transfer now' })).toHaveFocus();
  expect(document.body).toHaveAttribute('data-modal-open', 'true');
  expect(document.body.style.overflow).toBe('hidden');

  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Transfer')).not.toBeInTheDocument();
  expect(document.body).not.toHaveAttribute('data-modal-open');
  expect(document.body.style.overflow).toBe('');
  expect(onAsked).toHaveBeenCalledOnce();
});

test('a dialog whose owner keeps it open comes back, and one that cannot be dismissed stays', async () => {
  const onClose = vi.fn();
  const modal = (overlayCanClose: boolean) => (
    <Modal isOpen onClose={onClose} overlayCanClose={overlayCanClose}>
      <section aria-label="Card">
        <input aria-label="Note" />
      </section>
    </Modal>
  );
  const screen = await render(modal(false));
  await page.getByLabelText('Note').fill('typed');
  await clickBeside();
  await expect.element(page.getByLabelText('Note')).toHaveValue('typed');

  await screen.rerender(modal(true));
  await clickBeside();
  await vi.waitFor(() => expect(onClose).toHaveBeenCalledOnce());
  await expect.element(page.getByLabelText('Note')).toHaveValue('');
});

test('in a place of its owner the dialog leaves the page unmarked', async () => {
  const place = document.createElement('div');
  document.body.append(place);
  const card = <section aria-label="Card">Pay</section>;
  await render(
    <Modal isOpen portalContainer={place}>
      {card}
    </Modal>,
  );
  expect(place).toHaveTextContent('Pay');
  expect(document.body).not.toHaveAttribute('data-modal-open');
  place.remove();
});

test('Escape closes the top dialog alone, and what lies under it is out of reach until then', async () => {
  const { container } = await render(<Transfer />);
  container.id = 'app';
  const opener = page.getByRole('button', { name: 'Open' }).element();
  await userEvent.click(opener);
  const transfer = page.getByRole('button', { name: 'Transfer now' }).element();
  await userEvent.click(transfer);
  await expect.element(dialog('Sure?')).toHaveFocus();
  transfer.focus();
  expect(transfer).not.toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Sure?')).not.toBeInTheDocument();
  await expect.element(transfer).toHaveFocus();
  opener.focus();
  expect(opener).not.toHaveFocus();

  await userEvent.keyboard('{Escape}');
  await expect.element(opener).toHaveFocus();
});

test.each([
  { place: 'on a button of a call', tabIndex: 0 },
  { place: 'on the calls as a whole', tabIndex: -1 },
])('Escape that is pressed $place leaves the dialog below open', async ({ tabIndex }) => {
  await render(<Transfer />);
  const call = document.createElement('div');
  call.tabIndex = tabIndex;
  document.body.append(call);
  await page.getByRole('button', { name: 'Open' }).click();
  await expect.element(dialog('Transfer')).toHaveFocus();
  call.focus();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Transfer')).toBeVisible();

  call.remove();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Transfer')).not.toBeInTheDocument();
});
