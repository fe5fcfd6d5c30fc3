import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { Heading } from '#ui/typography/Heading.tsx';
import { Text } from '#ui/typography/Text.tsx';
import styles from './App.module.css';
import { Watchers } from './Watchers.tsx';

const TEXTS = {
  EN: { title: 'Zelvo Zivoduzu has started', language: 'It speaks English.' },
  FR: { title: 'Zelvo Zivoduzu a démarré', language: 'Il parle français.' },
};

export function App() {
  const { title, language } = TEXTS[useAppSelector(selectUserLanguage)];
  return (
    <Watchers>
      <main className={styles.page}>
        <div className={styles.card}>
          <Heading type="h1" size="xx-small" weight="bold">
            {title}
          </Heading>
          <Text type="p" size="medium" className={styles.language}>
            {language}
          </Text>
        </div>
      </main>
    </Watchers>
  );
}
