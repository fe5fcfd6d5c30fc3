import { FormattedMessage } from 'react-intl';
import { afterEach, expect, test, vi } from 'vitest';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { getIntl } from '#core/intl.ts';
import { resetStore } from '#core/store/reset.ts';
import type { DesktopBridge } from '#host/bridge.ts';
import { renderApp } from '#testing/renderApp.tsx';

afterEach(() => {
  globalThis.desktopBridge = undefined;
});

test('after a log-out, screens, messages and desktop all speak the language that this machine keeps', async () => {
  const setLanguage = vi.fn();
  globalThis.desktopBridge = { setLanguage } as Partial<DesktopBridge> as DesktopBridge;
  const screen = await renderApp(<FormattedMessage id="ErrorPage.home_page" />);
  await expect.element(screen.getByText('Homepage')).toBeVisible();

  localStorage.setItem(LOCAL_STORAGE_KEYS.LOCALE, 'fr');
  screen.store.dispatch(resetStore());

  await expect.element(screen.getByText('Accueil')).toBeVisible();
  expect(getIntl().locale).toBe('fr');
  expect(document.documentElement.lang).toBe('fr');
  expect(setLanguage.mock.calls).toEqual([['EN'], ['FR']]);
});
