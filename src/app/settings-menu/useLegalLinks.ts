/*
 * Looks up the legal addresses by the user's language first and by edition second, and returns
 * them in display order.
 */
import type { MessageId } from '#core/intl.ts';
import { LEGAL_URLS } from '#core/settings.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';

type LegalLink = { labelId: MessageId; url: string };

/** The legal texts outside the program, in the user's language and for their edition. */
export function useLegalLinks(): LegalLink[] {
  const language = useAppSelector(selectUserLanguage);
  const edition = useUserCapabilities().isUserB2B ? 'B2B' : 'B2C';
  const { TERMS, SALES_TERMS, PRIVACY } = LEGAL_URLS;
  // Sales terms may be absent for a language, and the list then has two links instead of three.
  // The other two texts are read without a check, so they need an entry for every language.
  const salesTerms = SALES_TERMS[language];
  return [
    { labelId: 'Settings.LegalLinks.terms_and_conditions', url: TERMS[language][edition] },
    ...(salesTerms
      ? [{ labelId: 'Settings.LegalLinks.sales_terms_and_conditions', url: salesTerms[edition] } as const]
      : []),
    { labelId: 'Settings.LegalLinks.privacy_policy', url: PRIVACY[language][edition] },
  ];
}
