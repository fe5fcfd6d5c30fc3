import { FormattedMessage } from 'react-intl';
import { Alert } from '#ui/alert/Alert.tsx';
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { glyphs } from '../icon/glyphs.ts';
import styles from './PageSettingsRetryWarning.module.css';

type Props = { onClickRetry: () => void; className?: string };

/** Stands in a section whose data could not be loaded. */
export const PageSettingsRetryWarning = ({ onClickRetry, className }: Props) => (
  <Alert variant="translucent" colorScheme="warning" size="small" className={classNames(styles.warning, className)}>
    <span>
      <FormattedMessage id="Settings.DataError.retry_description" />
    </span>
    <Button
      variant="ghost"
      colorScheme="black"
      size="small"
      iconRight={<glyphs.REFRESH />}
      onClick={() => onClickRetry()}
    >
      <FormattedMessage id="Settings.DataError.retry_button" />
    </Button>
  </Alert>
);
