import { type ReactNode, useEffect } from 'react';
import { IntlProvider } from 'react-intl';
import { messagesByLocale } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { initLanguage } from '#core/user/language.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';

/** Gives the screens their texts, and tells the desktop host which language its own menus must speak. */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectUserLanguage);

  useEffect(() => {
    // A log-out resets the store, which reads the language anew; dates and the texts outside the screens must follow.
    dispatch(initLanguage());
    globalThis.desktopBridge?.setLanguage(language);
  }, [dispatch, language]);

  return (
    <IntlProvider locale={language.toLowerCase()} messages={messagesByLocale[language]}>
      {children}
    </IntlProvider>
  );
}
