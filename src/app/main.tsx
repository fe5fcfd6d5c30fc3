import '#ui/styles/index.css';
import { createRoot } from 'react-dom/client';
import { BrowserRouter } from 'react-router';
import { App } from './App.tsx';
import { getClientConfiguration } from './clientConfiguration.ts';
import { LanguageProvider } from './LanguageProvider.tsx';
import { RootErrorBoundary } from './RootErrorBoundary.tsx';
import { StoreProvider } from './StoreProvider.tsx';

function mountApp() {
  globalThis.clientConfiguration = getClientConfiguration('production');
  const element = document.getElementById('app');
  if (!element) return;
  createRoot(element).render(
    <RootErrorBoundary>
      <StoreProvider>
        <LanguageProvider>
          <BrowserRouter>
            <App />
          </BrowserRouter>
        </LanguageProvider>
      </StoreProvider>
    </RootErrorBoundary>,
  );
}

mountApp();
