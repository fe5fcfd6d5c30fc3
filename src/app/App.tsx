import { useIntl } from 'react-intl';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { Heading } from '#ui/typography/Heading.tsx';
import { Text } from '#ui/typography/Text.tsx';
import styles from './App.module.css';

const HAS_STARTED = { EN: 'Zelvo Zivoduzu has started', FR: 'Zelvo Zivoduzu a démarré' };

export function App() {
  const { formatMessage } = useIntl();
  const language = useAppSelector(selectUserLanguage);
  return (
    <main className={styles.page}>
      <div className={styles.card}>
        <Heading type="h1" size="xx-small" weight="bold">
          {HAS_STARTED[language]}
        </Heading>
        <Text type="p" size="medium" className={styles.language}>
          {formatMessage({ id: language === 'EN' ? 'Universal.Languages.en' : 'Universal.Languages.fr' })}
        </Text>
      </div>
    </main>
  );
}
