import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from './modal/Modal.tsx';
import { PopupVertical } from './popup/PopupVertical.tsx';
import { useFocusRecovery } from './useFocusRecovery.ts';

const button = (name: string) => page.getByRole('button', { name });

function Cards() {
  const [cards, setCards] = useState(['Visa', 'Amex']);
  const [opened, setOpened] = useState('');
  const remove = () => {
    setCards(cards.filter((card) => card !== opened));
    setOpened('');
  };
  return (
    <main>
      <section aria-label="Cards">
        {cards.map((card) => (
          <button key={card} type="button" onClick={() => setOpened(card)}>
            {card}
          </button>
        ))}
      </section>
      <Modal isOpen={opened !== ''} onClose={() => setOpened('')}>
        <PopupVertical>
          <PopupVertical.Heading>{opened}</PopupVertical.Heading>
          <button type="button" onClick={remove}>
            Remove
          </button>
        </PopupVertical>
      </Modal>
    </main>
  );
}

test('a closed dialog gives the focus to what opened it, or to the part of the page where that was', async () => {
  await render(<Cards />);
  await button('Visa').click();
  await userEvent.keyboard('{Escape}');
  await expect.element(button('Visa')).toHaveFocus();

  await button('Visa').click();
  await button('Remove').click();
  await expect.element(page.getByRole('region', { name: 'Cards' })).toHaveFocus();
  await userEvent.keyboard('{Tab}');
  await expect.element(button('Amex')).toHaveFocus();
  expect(page.getByRole('region', { name: 'Cards' }).element()).not.toHaveAttribute('tabindex');
});

const form = (isSaving: boolean) => (
  <main>
    <p>Press beside</p>
    <input aria-label="Name" />
    <button type="button" disabled={isSaving}>
      Save
    </button>
  </main>
);

test('a button that is disabled while it works gets the focus back, unless the user has gone on', async () => {
  const screen = await render(form(false));
  await button('Save').click();
  await screen.rerender(form(true));
  await expect.element(page.getByRole('main')).toHaveFocus();
  await screen.rerender(form(false));
  await expect.element(button('Save')).toHaveFocus();

  await screen.rerender(form(true));
  await expect.element(page.getByRole('main')).toHaveFocus();
  await page.getByLabelText('Name').click();
  await screen.rerender(form(false));
  await userEvent.keyboard('Ann');
  await expect.element(page.getByLabelText('Name')).toHaveValue('Ann');
});

function Composer({ isSending }: { isSending: boolean }) {
  const field = useFocusRecovery<HTMLInputElement>(isSending);
  return (
    <main>
      <input ref={field} aria-label="Message" disabled={isSending} />
      <button type="button" disabled={isSending}>
        Send
      </button>
    </main>
  );
}

test('a field that takes the focus on purpose after the work gets it, and not the pressed button', async () => {
  const screen = await render(<Composer isSending={false} />);
  await button('Send').click();
  await screen.rerender(<Composer isSending />);
  await expect.element(page.getByRole('main')).toHaveFocus();
  await screen.rerender(<Composer isSending={false} />);
  await expect.element(page.getByLabelText('Message')).toHaveFocus();
});

test('a click beside all controls takes the focus away', async () => {
  const screen = await render(form(false));
  await button('Save').click();
  await page.getByText('Press beside').click();
  // Two frames, in which the focus could come back.
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve))));
  await screen.rerender(form(true));
  expect(document.activeElement).toBe(document.body);
});

const mute = <button type="button">Mute</button>;

const callOverForm = ({ isOver = false, isFormOpen = true, controls = mute }) => (
  <>
    <Modal isOpen={isFormOpen}>
      <PopupVertical>
        <PopupVertical.Heading>Contact</PopupVertical.Heading>
        <input aria-label="Name" />
      </PopupVertical>
    </Modal>
    <section aria-label="Calls" inert={isOver && isFormOpen}>
      <div>{!isOver && controls}</div>
    </section>
  </>
);

test('a call that ends above a form leaves the focus to the form, and then to the calls', async () => {
  const screen = await render(callOverForm({}));
  await page.getByLabelText('Name').click();
  button('Mute').element().focus();
  await screen.rerender(callOverForm({ isOver: true }));
  await expect.element(page.getByLabelText('Name')).toHaveFocus();
  await screen.rerender(callOverForm({ isOver: true, isFormOpen: false }));
  await expect.element(page.getByRole('region', { name: 'Calls' })).toHaveFocus();
});

const keys = [...'0123456789*#ABCDEFGH'].map((key) => <button key={key} type="button" aria-label={key} />);

test('a closed dialog gives the focus to what opened it, although a call above it had the focus meanwhile', async () => {
  await render(
    <>
      <Cards />
      <section aria-label="Calls">{keys}</section>
    </>,
  );
  await button('Visa').click();
  for (const key of document.querySelectorAll<HTMLElement>('[aria-label=Calls] button')) key.focus();
  button('Remove').element().focus();
  await userEvent.keyboard('{Escape}');
  await expect.element(button('Visa')).toHaveFocus();
});

test.each([
  { popup: 'its notes', content: <textarea aria-label="Note" /> },
  { popup: 'its keypad', content: keys },
])(
  'a call that ends while the user types into $popup leaves the focus to the form, but to no field',
  async ({ content }) => {
    const popup = (
      <section role="dialog" aria-label="Popup">
        {content}
      </section>
    );
    const screen = await render(
      callOverForm({
        controls: (
          <>
            {mute}
            {popup}
          </>
        ),
      }),
    );
    await page.getByLabelText('Name').click();
    for (const control of document.querySelectorAll<HTMLElement>('[aria-label=Calls] :is(button, textarea)'))
      control.focus();
    // The popup goes a moment before the other controls of the call.
    await screen.rerender(callOverForm({}));
    await expect.poll(() => document.activeElement).not.toBe(document.body);
    await screen.rerender(callOverForm({ isOver: true }));
    await expect.element(page.getByRole('dialog', { name: 'Contact' })).toHaveFocus();
  },
);
