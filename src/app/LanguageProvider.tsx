import { type ReactNode, useEffect } from 'react';
import { IntlProvider } from 'react-intl';
import { type Language, messagesByLocale } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { initLanguage } from '#core/user/language.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { type UiLabels, UiLabelsContext } from '#ui/labels/UiLabels.tsx';

const getUiLabels = (language: Language): UiLabels => ({
  close: messagesByLocale[language]['General.Labels.close'],
  clear: messagesByLocale[language]['General.Labels.clear'],
  more: messagesByLocale[language]['General.Labels.more'],
  loading: messagesByLocale[language]['General.Labels.loading'],
});
const UI_LABELS = { EN: getUiLabels('EN'), FR: getUiLabels('FR') };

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
      <UiLabelsContext value={UI_LABELS[language]}>{children}</UiLabelsContext>
    </IntlProvider>
  );
}
