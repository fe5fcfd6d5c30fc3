import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { LANGUAGES } from '#core/constants/limits.ts';
import { messagesByLocale } from '#core/intl.ts';

/** Shows the rows of a gallery section once in each language, for components that bring texts of their own. */
export const InEachLanguage = ({ children }: { children: ReactNode }) =>
  Object.values(LANGUAGES).map((language) => (
    <IntlProvider key={language} locale={language.toLowerCase()} messages={messagesByLocale[language]}>
      {children}
    </IntlProvider>
  ));
