import { afterEach, expect, test, vi } from 'vitest';
import { CallWebRTCStatus } from '#core/sip/types.ts';
import type { DesktopBridge } from '#host/bridge.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { useWritingBridge } from './isWriting.ts';

afterEach(() => {
  globalThis.desktopBridge = undefined;
});

function Program({ text }: { text: string }) {
  useWritingBridge();
  return (
    <>
      <main>
        <textarea defaultValue={text} />
      </main>
      <textarea defaultValue="The answer of the bot check" hidden />
    </>
  );
}

const call = callFromAnn('ann', { statuses: { webRTC: CallWebRTCStatus.ACTIVE } });

test.each([
  { what: 'nothing written', text: ' ', dataCalls: [], mustWait: false },
  { what: 'a half-written text', text: 'Dear Ann,', dataCalls: [], mustWait: true },
  { what: 'a call, whose form is still to come', text: '', dataCalls: [call], mustWait: true },
])('when the user leaves the window with $what, updates must wait: $mustWait', async (row) => {
  const setWriting = vi.fn();
  globalThis.desktopBridge = { setLanguage: () => {}, setWriting } as Partial<DesktopBridge> as DesktopBridge;
  await renderApp(<Program text={row.text} />, { state: { sip: { dataCalls: row.dataCalls } } });
  window.dispatchEvent(new Event('blur'));
  expect(setWriting).toHaveBeenLastCalledWith(row.mustWait);
});
