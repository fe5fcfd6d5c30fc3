import { type ComponentProps, useState } from 'react';
import { createPortal } from 'react-dom';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from './modal/Modal.tsx';
import { PopupVertical } from './popup/PopupVertical.tsx';
import { useFocusRecovery } from './useFocusRecovery.ts';

const button = (name: string) => page.getByRole('button', { name });
/** In this time the focus can come back. */
const twoFrames = () =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve))));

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

test('the page stays where it was scrolled to when the focus comes back', async () => {
  await render(
    <>
      <Cards />
      <div style={{ height: 5000 }} />
    </>,
  );
  await button('Visa').click();
  scrollTo(0, 2000);
  await userEvent.keyboard('{Escape}');
  await expect.element(button('Visa')).toHaveFocus();
  expect(scrollY).toBe(2000);
});

test('when the page changes, the next one has the focus as soon as it is there', async () => {
  const screen = await render(<main key="first">{<button type="button">Log in</button>}</main>);
  await button('Log in').click();
  await screen.rerender(<p>Loading</p>);
  await twoFrames();
  await screen.rerender(<main key="next">Calls</main>);
  await expect.element(page.getByRole('main')).toHaveFocus();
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
  await twoFrames();
  await screen.rerender(form(true));
  expect(document.activeElement).toBe(document.body);
});

/** They lie above the page and its dialogs. */
const Calls = ({ children, ...others }: ComponentProps<'section'>) =>
  createPortal(
    <section aria-label="Calls" {...others}>
      {children}
    </section>,
    document.body,
  );

const mute = <button type="button">Mute</button>;

const callOverForm = ({ isOver = false, isFormOpen = true, controls = mute }) => (
  <>
    <main>
      <input type="checkbox" aria-label="Number" />
    </main>
    <Modal isOpen={isFormOpen}>
      <PopupVertical>
        <PopupVertical.Heading>Contact</PopupVertical.Heading>
        <input aria-label="Name" />
      </PopupVertical>
    </Modal>
    <Calls inert={isOver && isFormOpen}>{!isOver && controls}</Calls>
  </>
);

test('a call that ends above a form leaves the focus to the form, and that to what opened it', async () => {
  const screen = await render(callOverForm({ isFormOpen: false }));
  await page.getByLabelText('Number').click();
  await screen.rerender(callOverForm({}));
  await page.getByLabelText('Name').fill('Ann');
  button('Mute').element().focus();
  await screen.rerender(callOverForm({ isOver: true }));
  await expect.element(page.getByLabelText('Name')).toHaveFocus();
  await screen.rerender(callOverForm({ isOver: true, isFormOpen: false }));
  await expect.element(page.getByLabelText('Number')).toHaveFocus();
});

const keys = [...'0123456789*#ABCDEFGH'].map((key) => <button key={key} type="button" aria-label={key} />);

test('a closed dialog gives the focus to what opened it, although a call above it had the focus meanwhile', async () => {
  await render(
    <>
      <Cards />
      <Calls>{keys}</Calls>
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
  'a call that ends while the user types into $popup leaves the focus to the form, but to none of its controls',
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
    await userEvent.keyboard('1');
    // The popup goes a moment before the other controls of the call.
    await screen.rerender(callOverForm({}));
    await expect.element(page.getByRole('region', { name: 'Calls' })).toHaveFocus();
    await screen.rerender(callOverForm({ isOver: true }));
    await expect.element(page.getByRole('dialog', { name: 'Contact' })).toHaveFocus();
  },
);
