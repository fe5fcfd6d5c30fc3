/*
 * Runs the reporting service with the real Sentry client in a browser and reads the envelopes it
 * produces. The secrets planted in storage, page address, store action, upload address and request
 * body all start with the same prefix, so one search over everything recorded covers them all.
 */
import { configureStore } from '@reduxjs/toolkit';
import { getClient } from '@sentry/react';
import { expect, test, vi } from 'vitest';
import { ApiClient } from '#core/http/ApiClient.ts';
import { recordActions } from './recordActions.ts';
import { sentryService } from './sentryService.ts';

test('what is reported says what happened, and holds no secret', async () => {
  // Of the page's traces, only a random half is sent.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  sentryService.init({
    endpoint: 'http://0123456789abcdef0123456789abcdef@127.0.0.1:9/1',
    version: '1.2.3',
    applicationKey: 'ours',
    logsFlagUrl: '',
  });
  // The client does not exist yet; the service holds this back until its loading promise resolves.
  sentryService.addBreadcrumb({ message: 'before the reporter has loaded' });
  // Loading waits for an idle moment, up to three seconds, and then imports the reporter, hence
  // the long limit.
  await vi.waitFor(() => expect(getClient()).toBeDefined(), 10_000);
  const sent: string[] = [];
  // Has to be attached before the steps below, since it records only envelopes that come after it.
  getClient()?.on('beforeEnvelope', (envelope) => void sent.push(JSON.stringify(envelope)));

  localStorage.setItem('accessToken', 'secret-access');
  localStorage.setItem('multiDeviceToken', 'secret-device');
  history.replaceState(null, '', '?token=secret-page&page=2');
  const store = configureStore({
    reducer: () => ({}),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers().concat(recordActions),
  });
  store.dispatch({ type: 'SIGNED_IN', accessToken: 'secret-action' });

  const upload = '/missing/upload?X-Amz-Signature=secret-signature&part=1';
  // The request is meant to fail, because its 404 is what the report has to show.
  await new ApiClient(location.origin).post(upload, { password: 'secret-password' }).catch(() => {});
  sentryService.captureException({ error: 'boom', scope: { scopeKey: 'SIP', scopeValue: 'Busy' } });
  await vi.waitFor(() => expect(sent.join()).toContain('boom'));
  // Pushes out what the client still buffers, so that the checks below see it.
  await getClient()?.flush();

  const report = sent.join('\n');
  for (const said of [
    'before the reporter has loaded',
    'SIGNED_IN',
    '"responseStatus":404',
    '"SIP":"Busy"',
    'part=1',
  ]) {
    expect(report).toContain(said);
  }
  expect(report).toContain('"type":"span"');
  expect(report).not.toContain('secret-');
});
