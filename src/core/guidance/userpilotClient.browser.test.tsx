import { expect, test } from 'vitest';
import { GUIDANCE_SETTINGS } from '../settings.ts';

const SDK = `globalThis.userpilot = { tracked: [], track: (...event) => userpilot.tracked.push(event) }`;

const scripts = () => document.querySelectorAll('script[crossorigin=anonymous]').length;

test('the guides load once, again after a failure, and take events only from then on', async () => {
  GUIDANCE_SETTINGS.SCRIPT_URL = 'http://127.0.0.1:9/missing';
  const { userpilotClient } = await import('./userpilotClient.ts');
  await expect(userpilotClient.init()).rejects.toThrow('Failed to load Userpilot SDK');
  userpilotClient.track('hd_calls_toggled', { enabled: false });
  expect([userpilotClient.isAvailable, scripts()]).toEqual([false, 1]);

  GUIDANCE_SETTINGS.SCRIPT_URL = `data:text/javascript,${encodeURIComponent(SDK)}`;
  await Promise.all([userpilotClient.init(), userpilotClient.init()]);
  userpilotClient.track('hd_calls_toggled', { enabled: true, platform: 'web' });
  expect([userpilotClient.isAvailable, scripts()]).toEqual([true, 2]);
  expect(globalThis.userpilot).toMatchObject({
    tracked: [['hd_calls_toggled', { enabled: true, platform: 'desktop' }]],
  });
});
