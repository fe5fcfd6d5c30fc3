import { type ReactNode, useEffect, useMemo, useReducer } from 'react';
import { IntlProvider } from 'react-intl';
import { loadMessages, type MessageId, messagesByLocale } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { initLanguage } from '#core/user/language.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { type UiLabels, UiLabelsContext } from '#ui/labels/UiLabels.tsx';

const getUiLabels = (messages: Record<MessageId, string>): UiLabels => ({
  close: messages['General.Labels.close'],
  clear: messages['General.Labels.clear'],
  more: messages['General.Labels.more'],
  loading: messages['General.Labels.loading'],
});

/** Gives the screens their texts, and tells the desktop host which language its own menus must speak. */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectUserLanguage);
  const messages = messagesByLocale[language];
  const uiLabels = useMemo(() => getUiLabels(messages), [messages]);
  const [, renderAgain] = useReducer((count) => count + 1, 0);

  useEffect(() => {
    // A log-out resets the store, which reads the language anew; dates and the texts outside the screens must follow.
    dispatch(initLanguage());
    globalThis.desktopBridge?.setLanguage(language);
  }, [dispatch, language]);

  useEffect(() => {
    // That language can be one that another window has chosen, whose texts are not loaded here yet.
    void loadMessages(language).then(() => {
      if (messagesByLocale[language] === messages) return;
      dispatch(initLanguage());
      renderAgain();
    });
  }, [dispatch, language, messages]);

  return (
    <IntlProvider locale={language.toLowerCase()} messages={messages}>
      <UiLabelsContext value={uiLabels}>{children}</UiLabelsContext>
    </IntlProvider>
  );
}
