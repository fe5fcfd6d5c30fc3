import { type ReactNode, useEffect } from 'react';
import { IntlProvider } from 'react-intl';
import { messagesByLocale } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';

/** Gives the screens their texts, and tells the desktop host which language its own menus must speak. */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const language = useAppSelector(selectUserLanguage);

  useEffect(() => {
    globalThis.desktopBridge?.setLanguage(language);
  }, [language]);

  return (
    <IntlProvider locale={language.toLowerCase()} messages={messagesByLocale[language]}>
      {children}
    </IntlProvider>
  );
}
