/*
 * Renders the save button of the wrap-up and, while saving runs or after it has failed, a button
 * to stop. Saving is started by the parent's `onSave`; this component only follows its progress
 * through the state of a shared mutation.
 */
import { FormattedMessage } from 'react-intl';
import { useLogCallOutcomeMutation } from '#core/power-dialer/api.ts';
import { LOG_CALL_OUTCOME_CACHE_KEY } from '#core/power-dialer/constants.ts';
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { useReleaseProspectLock } from '../session/useReleaseProspectLock.ts';
import styles from './WrapUpFooter.module.css';

type Props = { isValid: boolean; onSave: () => void };

/** The service may refuse an outcome for good, or never answer. So the footer then also offers a way out. */
export function WrapUpFooter({ isValid, onSave }: Props) {
  const releaseProspectLock = useReleaseProspectLock();
  // The trigger function is left out because the mutation is not started here. The fixed cache key
  // makes this hook share the state of the mutation that runs elsewhere under the same key; with
  // another key the footer would see neither loading nor error.
  const [, { isLoading, isError, reset }] = useLogCallOutcomeMutation({ fixedCacheKey: LOG_CALL_OUTCOME_CACHE_KEY });

  // The reset clears the shared state, so a failure does not linger for the next component that
  // reads the same key.
  const stop = () => {
    reset();
    releaseProspectLock();
  };

  return (
    <PopupWide.Footer className={styles.footer}>
      {(isError || isLoading) && (
        <Button
          size="large"
          variant="ghost"
          colorScheme="destructive"
          testId="power-dialer-wrap-up-stop"
          className={classNames(styles.stop, isLoading && styles.late)}
          onClick={stop}
        >
          <FormattedMessage id="Features.PowerDialer.Card.button_stop_campaign" />
        </Button>
      )}
      <Button
        size="large"
        colorScheme="brand-b2b"
        disabled={!isValid}
        loading={isLoading}
        testId="power-dialer-wrap-up-save"
        onClick={onSave}
      >
        <FormattedMessage id="Features.PowerDialer.WrapUp.button_save_and_continue" />
      </Button>
    </PopupWide.Footer>
  );
}
