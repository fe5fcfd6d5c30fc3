import { FormattedMessage } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { formatCountdown } from '#core/session/codeTiming.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import styles from './ResendCode.module.css';
import { useResendCountdown } from './useResendCountdown.ts';

type Props = {
  onClick: () => void;
  /** A code is being asked for. */
  isLoading: boolean;
  /** The time from which another code can be requested, in milliseconds since the epoch. */
  canResendAt: number;
};

/** Asks for another one-time code, once the wait for it is over. */
export function ResendCode({ onClick, isLoading, canResendAt }: Props) {
  const { secondsLeft } = useResendCountdown({ canResendAt });
  const isWaiting = secondsLeft > 0;
  return (
    <div className={styles.line}>
      <FormattedMessage id="Mfa.resend_code_label" />
      <TextButton onClick={onClick} disabled={isWaiting || isLoading} className={styles.button}>
        {isWaiting ? (
          <FormattedMessage
            id="Mfa.resend_code_button_with_timer"
            values={{
              timer: (
                <span translate="no" className={styles.timer}>
                  {formatCountdown(secondsLeft)}
                </span>
              ),
            }}
          />
        ) : (
          <>
            {isLoading && <Loading size="small" className={styles.spinner} />}
            <FormattedMessage id="Mfa.resend_code_button" />
          </>
        )}
      </TextButton>
    </div>
  );
}
