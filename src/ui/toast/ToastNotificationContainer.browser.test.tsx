import type { CSSProperties } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button, type ButtonProps } from '../button/Button.tsx';
import { ToastNotificationContainer } from './ToastNotificationContainer.tsx';
import { dismissToast, showErrorToast, showInfoToast, toastNotifications } from './toastNotifications.ts';

const card = (text: string) => page.getByRole('alert').filter({ hasText: text });
const shownCount = () => toastNotifications.getState().toasts.filter(({ visible }) => visible).length;
const useFakeClock = () => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });

afterEach(() => {
  vi.useRealTimers();
});

test('toasts pile up from their corner, 10 px apart, and close the gap of one that leaves', async () => {
  await render(<ToastNotificationContainer />);
  const distanceToBottom = (text: string) =>
    Math.round(window.innerHeight - card(text).element().getBoundingClientRect().bottom);
  const heightOf = (text: string) => card(text).element().clientHeight;

  showInfoToast({ message: 'oldest' });
  showInfoToast({ message: 'top', position: 'top-right' });
  showInfoToast({ id: 'middle', heading: 'With a heading', message: 'middle' });
  showInfoToast({ message: 'newest' });

  await expect.poll(() => distanceToBottom('newest')).toBe(10);
  await expect.poll(() => distanceToBottom('middle')).toBe(20 + heightOf('newest'));
  await expect.poll(() => distanceToBottom('oldest')).toBe(30 + heightOf('newest') + heightOf('middle'));
  await expect.poll(() => card('top').element().getBoundingClientRect().top).toBe(10);

  dismissToast('middle');
  await expect.poll(() => distanceToBottom('oldest')).toBe(20 + heightOf('newest'));
});

test('toasts make way for a main action, also for one that comes later, and the next ones are back in their corner', async () => {
  const showPage = (place: CSSProperties, variant: ButtonProps['variant'] = 'solid') => (
    <>
      <Button key={Object.keys(place).join()} variant={variant} style={{ position: 'fixed', ...place }}>
        Send
      </Button>
      <ToastNotificationContainer />
    </>
  );
  const edgeOf = (text: string) => card(text).element().closest<HTMLElement>('[data-edge]')?.dataset.edge;

  const screen = await render(showPage({ bottom: 20, left: 20 }));
  showErrorToast({ id: 'first', message: 'Not sent', duration: Number.POSITIVE_INFINITY });
  await expect.poll(() => toastNotifications.getState().toasts[0]?.height).toBeGreaterThan(0);
  expect(edgeOf('Not sent')).toBe('bottom');

  await screen.rerender(showPage({ bottom: 20, right: 20 }));
  await expect.poll(() => card('Not sent').element().getBoundingClientRect().top).toBe(10);

  dismissToast('first');
  await expect.element(card('Not sent')).not.toBeInTheDocument();
  await screen.rerender(showPage({ bottom: 20, right: 20 }, 'ghost'));
  showInfoToast({ message: 'Sent' });
  await expect.poll(() => toastNotifications.getState().toasts[0]?.height).toBeGreaterThan(0);
  expect(edgeOf('Sent')).toBe('bottom');
});

test('a resting pointer stops the clock, and the rest of the time runs when it leaves', async () => {
  useFakeClock();
  await render(<ToastNotificationContainer />);
  showInfoToast({ message: 'Saved', duration: 5000 });
  vi.advanceTimersByTime(3000);

  await card('Saved').hover();
  vi.advanceTimersByTime(60_000);
  expect(shownCount()).toBe(1);

  await card('Saved').unhover();
  await expect.poll(() => toastNotifications.getState().pausedAt).toBe(undefined);
  vi.advanceTimersByTime(1900);
  expect(shownCount()).toBe(1);
  vi.advanceTimersByTime(200);
  expect(shownCount()).toBe(0);
});

test('a toast that appears under a resting pointer expires', async () => {
  await render(
    <>
      <Button variant="ghost" style={{ position: 'fixed', right: 40, bottom: 20 }}>
        Dismiss
      </Button>
      <ToastNotificationContainer />
    </>,
  );
  await page.getByRole('button', { name: 'Dismiss' }).hover();
  showInfoToast({ message: 'Saved', duration: 1000 });

  await expect.poll(shownCount).toBe(0);
});

test('toasts go on expiring after one was closed under a pointer that stays where it is', async () => {
  useFakeClock();
  await render(<ToastNotificationContainer />);
  showErrorToast({ message: 'stays', duration: Number.POSITIVE_INFINITY });
  showErrorToast({ message: 'expires' });
  showErrorToast({ message: 'closed by hand', closable: true, position: 'top-right' });

  await card('closed by hand').getByRole('button', { name: 'Close' }).click();
  vi.advanceTimersByTime(1000);
  await expect.element(card('closed by hand')).not.toBeInTheDocument();
  await expect.poll(() => toastNotifications.getState().pausedAt).toBe(undefined);
  expect(shownCount()).toBe(2);

  vi.advanceTimersByTime(5000);
  await expect.element(card('expires')).not.toBeInTheDocument();
  await expect.element(card('stays')).toBeVisible();
});

test('toasts go on expiring after newer ones pushed out the one under the pointer', async () => {
  await render(<ToastNotificationContainer />);
  showInfoToast({ message: 'oldest', position: 'top-right' });
  await card('oldest').hover();
  await expect.poll(() => toastNotifications.getState().pausedAt).toBeTypeOf('number');

  for (const message of ['1', '2', '3', '4', '5']) showInfoToast({ message });
  await expect.poll(() => toastNotifications.getState().pausedAt).toBe(undefined);
});

test('toasts wait for the container, and leave with it', async () => {
  showInfoToast({ message: 'shown before' });
  const screen = await render(<ToastNotificationContainer />);
  await expect.element(card('shown before')).toBeVisible();

  await screen.unmount();
  expect(toastNotifications.getState().toasts).toEqual([]);
  expect(document.getElementById('zelvo-toast-notification-portal')).toBeNull();
});
