import { useIntl } from 'react-intl';
import { FlagRound } from '#components/flags/FlagRound.tsx';
import type { Language, MessageId } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { applyLanguage } from '#core/user/language.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import styles from './LanguageSwitcher.module.css';

/** What a press leads to, by the language that is shown. */
const OTHERS: Record<Language, { language: Language; nameId: MessageId; flag: string }> = {
  EN: { language: 'FR', nameId: 'Universal.Languages.fr', flag: 'FR' },
  FR: { language: 'EN', nameId: 'Universal.Languages.en', flag: 'GB' },
};

export function LanguageSwitcher() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { language, nameId, flag } = OTHERS[useAppSelector(selectUserLanguage)];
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
