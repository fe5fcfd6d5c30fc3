import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { render } from 'vitest-browser-react';
import { LanguageProvider } from '#app/LanguageProvider.tsx';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import { type Language, loadMessages } from '#core/intl.ts';
import { initLanguage } from '#core/user/language.ts';
import { createTestStore, type TestStoreOptions } from './createTestStore.ts';

interface Options extends TestStoreOptions {
  language?: Language;
  /** Where in the program the user is. */
  path?: string;
}

/**
 * Shows a component as it stands in the program, with the store, the texts and a router around it. Gives the page to
 * look at, and the store.
 */
export async function renderApp(component: ReactNode, { language = 'EN', path = '/', ...options }: Options = {}) {
  await loadMessages(language);
  localStorage.setItem(LOCAL_STORAGE_KEYS.LOCALE, language);
  const store = createTestStore(options);
  store.dispatch(initLanguage());
  const screen = await render(
    <Provider store={store}>
      <LanguageProvider>
        <MemoryRouter initialEntries={[path]} useTransitions={false}>
          {component}
        </MemoryRouter>
      </LanguageProvider>
    </Provider>,
  );
  return { ...screen, store };
}
