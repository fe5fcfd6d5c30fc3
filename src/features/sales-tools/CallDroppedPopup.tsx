import { FormattedMessage } from 'react-intl';
import { emergencyCallsWarningImage } from '#components/illustrations/emergencyCallsWarningImage.ts';
import { selectCallableCategories } from '#core/categories/selectors.ts';
import type { ModalProps } from '#core/modals/modalIds.ts';
import { clearCallDropped } from '#core/power-dialer/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupNotification } from '#ui/popup/PopupNotification.tsx';
import styles from './CallDroppedPopup.module.css';
import { useCallProspect } from './power-dialer/session/useCallProspect.ts';
import { useSkipProspect } from './power-dialer/session/useSkipProspect.ts';

/** Asks how to go on after a call to a prospect broke off. */
export default function CallDroppedPopup({ categoryId, ...prospect }: ModalProps['POWER_DIALER_CALL_DROPPED']) {
  const dispatch = useAppDispatch();
  const categories = useAppSelector(selectCallableCategories);
  const category = categories.find(({ id }) => id === categoryId) ?? categories[0];
  const { makeCall, cancelCall, canCall } = useCallProspect({ ...prospect, category });
  const skipProspect = useSkipProspect();

  const dialNext = () => {
    cancelCall();
    dispatch(clearCallDropped());
    void skipProspect(prospect);
  };

  return (
    <PopupNotification data-testid="power-dialer-call-dropped">
      <PopupNotification.Illustration src={emergencyCallsWarningImage} alt="Warning" />
      <PopupNotification.Heading>
        <FormattedMessage id="Features.PowerDialer.CallDropped.title" />
      </PopupNotification.Heading>
      <p className={styles.text}>
        <FormattedMessage id="Features.PowerDialer.CallDropped.description" />
      </p>
      <PopupNotification.ActionItems isFullWidth>
        <Button
          size="large"
          colorScheme="brand-b2b"
          disabled={!canCall}
          testId="power-dialer-call-dropped-redial"
          onClick={makeCall}
        >
          <FormattedMessage id="Features.PowerDialer.CallDropped.button_redial" />
        </Button>
        <Button
          size="large"
          variant="ghost"
          colorScheme="black"
          testId="power-dialer-call-dropped-dial-next"
          onClick={dialNext}
        >
          <FormattedMessage id="Features.PowerDialer.CallDropped.button_dial_next" />
        </Button>
      </PopupNotification.ActionItems>
    </PopupNotification>
  );
}
