import { createPortal } from 'react-dom';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Dialog } from './Dialog.tsx';
import { ModalFrame } from './ModalFrame.tsx';

const onRequestClose = vi.fn();
const onCloseAnimationEnd = vi.fn();
const save = vi.fn();

afterEach(() => vi.clearAllMocks());

const frame = (isOpen: boolean) => (
  <>
    <button type="button">Behind</button>
    <ModalFrame
      isOpen={isOpen}
      onRequestClose={onRequestClose}
      onCloseAnimationEnd={onCloseAnimationEnd}
      overlayTestId="overlay"
    >
      <Dialog>
        <button type="button" onClick={save}>
          Save
        </button>
      </Dialog>
    </ModalFrame>
  </>
);

test('a frame that opens again while it fades out stays, and has the focus again', async () => {
  const screen = await render(frame(false));
  await page.getByRole('button', { name: 'Behind' }).click();
  await screen.rerender(frame(true));
  const dialog = page.getByRole('dialog');
  await expect.element(dialog).toHaveFocus();
  const element = dialog.element();

  await screen.rerender(frame(false));
  await expect.element(page.getByRole('button', { name: 'Behind' })).toHaveFocus();
  const fadeOut = element.parentElement?.getAnimations() ?? [];
  expect(fadeOut).toHaveLength(1);
  await screen.rerender(frame(true));
  await expect.element(dialog).toHaveFocus();
  await Promise.all(element.parentElement?.getAnimations().map(({ finished }) => finished) ?? []);
  expect(dialog.element()).toBe(element);
  expect(onCloseAnimationEnd).not.toHaveBeenCalled();
});

test('what fades out gives the focus back to what opened it, although a toast had it meanwhile', async () => {
  const content = (isOpen: boolean) => (
    <>
      {frame(isOpen)}
      {createPortal(<button type="button">Undo</button>, document.body)}
    </>
  );
  const screen = await render(content(false));
  await page.getByRole('button', { name: 'Behind' }).click();
  await screen.rerender(content(true));
  for (const name of ['Undo', 'Save']) page.getByRole('button', { name }).element().focus();
  await screen.rerender(content(false));
  await expect.element(page.getByRole('button', { name: 'Behind' })).toHaveFocus();
});

test('what fades out hears no key and no click, and only its own end counts', async () => {
  const screen = await render(frame(true));
  const saveButton = page.getByRole('button', { name: 'Save' }).element();
  await userEvent.keyboard('{Escape}');
  expect(onRequestClose).toHaveBeenCalledOnce();

  await screen.rerender(frame(false));
  saveButton.dispatchEvent(new AnimationEvent('animationend', { bubbles: true }));
  expect(onCloseAnimationEnd).not.toHaveBeenCalled();
  await userEvent.keyboard('{Escape}{Enter}');
  await vi.waitFor(() => expect(onCloseAnimationEnd).toHaveBeenCalledOnce());
  await expect.element(page.getByTestId('overlay')).not.toBeInTheDocument();
  expect(onRequestClose).toHaveBeenCalledOnce();
  expect(save).not.toHaveBeenCalled();
});

test('without animations a frame leaves all the same', async () => {
  const style = document.createElement('style');
  style.textContent = '* { animation: none !important; }';
  document.head.append(style);
  const screen = await render(frame(true));
  await screen.rerender(frame(false));
  await expect.element(page.getByTestId('overlay')).not.toBeInTheDocument();
  expect(onCloseAnimationEnd).toHaveBeenCalledOnce();
  style.remove();
});
