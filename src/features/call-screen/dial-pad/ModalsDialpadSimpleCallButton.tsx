import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import styles from './CallButton.module.css';

/** Submits the dial pad's form. It shows a spinner while it is busy. */
export function ModalsDialpadSimpleCallButton({ isBusy }: { isBusy: boolean }) {
  const { formatMessage } = useIntl();
  return (
    <div className={styles.button}>
      <button
        type="submit"
        disabled={isBusy}
        aria-busy={isBusy}
        aria-label={formatMessage({ id: 'SubHeader.Actions.make_a_call' })}
        className={styles.part}
      >
        <IconCommon name={isBusy ? IconName.SPINNER : IconName.CALL} />
      </button>
    </div>
  );
}
