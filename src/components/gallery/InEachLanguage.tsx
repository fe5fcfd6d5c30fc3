import type { ReactNode } from 'react';
import { IntlProvider } from 'react-intl';
import { LANGUAGES } from '#core/constants/limits.ts';
import { loadMessages, messagesByLocale } from '#core/intl.ts';
import { loadPhoneNumberTables } from '#core/phone/phoneNumbers.ts';

// The program loads these on demand. The gallery waits for them here, before it renders any section.
await Promise.all([...Object.values(LANGUAGES).map(loadMessages), loadPhoneNumberTables()]);

/** Shows the rows of a gallery section once in each language, for components that bring texts of their own. */
export const InEachLanguage = ({ children }: { children: ReactNode }) =>
  Object.values(LANGUAGES).map((language) => (
    <IntlProvider key={language} locale={language.toLowerCase()} messages={messagesByLocale[language]}>
      {children}
    </IntlProvider>
  ));
