/*
 * Offers the language that is not in use, as a round flag button. The store gives the current
 * language, the table turns it into the other one, and a press dispatches that one.
 */
import { useIntl } from 'react-intl';
import { FlagRound } from '#components/flags/FlagRound.tsx';
import { LANGUAGE_LABELS } from '#components/flags/languageLabels.ts';
import type { Language } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { applyLanguage } from '#core/user/language.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import styles from './LanguageSwitcher.module.css';

/** What a press leads to, by the language that is shown. */
const NEXT: Record<Language, Language> = { EN: 'FR', FR: 'EN' };

export function LanguageSwitcher() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  // With EN in the store this is FR, so the label, the flag and the lang attribute describe the
  // target language.
  const language = NEXT[useAppSelector(selectUserLanguage)];
  const { nameId, flag } = LANGUAGE_LABELS[language];
  return (
    <button
      type="button"
      aria-label={formatMessage({ id: nameId })}
      lang={language.toLowerCase()}
      className={styles.button}
      onClick={() => dispatch(applyLanguage(language))}
    >
      <FlagRound country={flag} />
    </button>
  );
}
