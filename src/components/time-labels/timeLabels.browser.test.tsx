import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { useAudioDateLabel } from './useAudioDateLabel.ts';
import { useListItemTimeLabel } from './useListItemTimeLabel.ts';

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2025-03-01T09:00:00') }));
afterEach(() => void vi.useRealTimers());

const Labels = ({ time }: { time?: string }) => `${useListItemTimeLabel(time)} | ${useAudioDateLabel(time)}`;

test.each([
  { time: '2025-03-01T08:05:00', text: '08:05 | Today, 08:05' },
  { time: '2025-02-28T23:59:00', text: 'Yesterday | Yesterday, 23:59' },
  { time: '2025-02-28T23:59:00', language: 'FR', text: 'Hier | Hier, 23:59' },
  { time: '2025-02-03T18:45:00', text: '03/02/25 | 03/02/25, 18:45' },
  { time: undefined, text: ' | ' },
  { time: '', text: ' | ' },
] as const)('on the first of March, $time is "$text"', async ({ time, text, ...options }) => {
  const { container } = await renderApp(<Labels time={time} />, options);
  expect(container.textContent).toBe(text);
});

test('after midnight, what was today is yesterday', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], now: new Date('2025-03-01T23:59:00') });
  const { container } = await renderApp(<Labels time="2025-03-01T08:05:00" />);
  vi.advanceTimersByTime(120_000);
  await expect.poll(() => container.textContent).toBe('Yesterday | Yesterday, 08:05');
});
