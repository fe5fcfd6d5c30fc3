// It comes first, so that the files are on their way while the rest of this script runs.
import './preload.ts';
import '#ui/styles/index.css';
import { createRoot } from 'react-dom/client';
import { BrowserRouter } from 'react-router';
import { packageVersion } from '#core/constants/version.ts';
import { loadMessages } from '#core/intl.ts';
import { ERROR_REPORTER_SETTINGS } from '#core/settings.ts';
import { initLanguage } from '#core/user/language.ts';
import { localizationService } from '#core/user/localizationService.ts';
import { sentryService } from '#services/sentry/sentryService.ts';
import { watchForActivity } from '#ui/dialog-order/dialogTurns.ts';
import { recoverLostFocus } from '#ui/lostFocus.ts';
import { ignoreStrayPresses } from '#ui/strayPresses.ts';
import { App } from './App.tsx';
import { getClientConfiguration } from './clientConfiguration.ts';
import { RootErrorBoundary } from './errors/RootErrorBoundary.tsx';
import { LanguageProvider } from './LanguageProvider.tsx';
import { preloadFirstScreen } from './routes/AppRoutes.tsx';
import { applicationStore, StoreProvider } from './StoreProvider.tsx';

async function mountApp() {
  globalThis.clientConfiguration = getClientConfiguration('production');
  const element = document.getElementById('app');
  if (!element) return;
  // The texts load before the first render, so that nothing shows in another language, not even an error page.
  await loadMessages(localizationService.getLocale()).catch((error) => sentryService.captureException({ error }));
  await preloadFirstScreen();
  applicationStore.dispatch(initLanguage());
  createRoot(element).render(
    <RootErrorBoundary>
      <StoreProvider>
        <LanguageProvider>
          {/* Without transitions, a navigation renders together with the state that changed with it. */}
          <BrowserRouter useTransitions={false}>
            <App />
          </BrowserRouter>
        </LanguageProvider>
      </StoreProvider>
    </RootErrorBoundary>,
  );
}

ignoreStrayPresses();
recoverLostFocus();
watchForActivity();
sentryService.init({
  endpoint: ERROR_REPORTER_SETTINGS.ENDPOINT,
  version: packageVersion,
  applicationKey: ERROR_REPORTER_SETTINGS.APPLICATION_KEY,
  logsFlagUrl: ERROR_REPORTER_SETTINGS.LOGS_FLAG_URL,
});
void mountApp();
