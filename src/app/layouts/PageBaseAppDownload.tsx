import { FormattedMessage } from 'react-intl';
import { Devices } from '#components/illustrations/drawings/Devices.tsx';
import { MOBILE_APP_URLS } from '#core/settings.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { Button } from '#ui/button/Button.tsx';
import { Heading } from '#ui/typography/Heading.tsx';
import { Text } from '#ui/typography/Text.tsx';
import { Header } from '../header/Header.tsx';
import styles from './PageBaseAppDownload.module.css';

/** Leads to the app for phones. */
export function PageBaseAppDownload() {
  const language = useAppSelector(selectUserLanguage);
  const { isUserB2B } = useUserCapabilities();
  const appUrl = MOBILE_APP_URLS[language][isUserB2B ? 'B2B' : 'B2C'];
  return (
    <>
      <Header />
      <main className={styles.page}>
        <Devices className={styles.illustration} />
        <Heading type="h1" weight="bold" className={styles.title}>
          <FormattedMessage id="BrowserCap.mobile_splash_title" />
        </Heading>
        <Text type="p" size="medium" className={styles.description}>
          <FormattedMessage id="BrowserCap.mobile_splash_description" />
        </Text>
        <Button size="large" onClick={() => window.location.assign(appUrl)}>
          <FormattedMessage id="BrowserCap.button_text" />
        </Button>
      </main>
    </>
  );
}
