import { type ReactNode, useEffect } from 'react';
import { IntlProvider } from 'react-intl';
import { messagesByLocale } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { initLanguage } from '#core/user/language.ts';

/** Gives the screens their texts, and tells the desktop host which language its own menus must speak. */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const language = useAppSelector((state) => state.user.language);

  useEffect(() => {
    dispatch(initLanguage());
  }, [dispatch]);

  useEffect(() => {
    globalThis.desktopBridge?.setLanguage(language);
  }, [language]);

  return (
    <IntlProvider locale={language.toLowerCase()} messages={messagesByLocale[language]}>
      {children}
    </IntlProvider>
  );
}
