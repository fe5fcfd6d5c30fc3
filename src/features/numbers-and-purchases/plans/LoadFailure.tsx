import { FormattedMessage } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { classNames } from '#ui/classNames.ts';
import styles from './LoadFailure.module.css';

type Props = { onRetry: () => void; className?: string };

/** Takes the place of figures that could not be loaded. */
export const LoadFailure = ({ onRetry, className }: Props) => (
  <span role="alert" className={classNames(styles.failure, className)}>
    <span>
      <FormattedMessage id="Pages.Settings.Plans.Numbers.DetailsCard.value_error" />
    </span>
    <TextButton onClick={() => onRetry()}>
      <FormattedMessage id="Settings.DataError.retry_button" />
    </TextButton>
  </span>
);
