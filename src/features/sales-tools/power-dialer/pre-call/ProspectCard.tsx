/*
 * Presents the prospect to be called, with the actions for that person: start the call, skip, or
 * stop. It keeps no state of its own: the prospect, the caller number and the handlers for
 * skipping and stopping come from the parent, while starting is left to `StartCallingButton`.
 * React keys tie the heading and the start button to the prospect, so a new prospect remounts both
 * instead of updating them.
 */
import { useIntl } from 'react-intl';
import { AvatarCommon } from '#components/avatar/AvatarCommon.tsx';
import { formatPhoneNumberByCountry } from '#core/phone/phoneNumbers.ts';
import { formatFullName } from '#core/power-dialer/prospects.ts';
import type { Prospect } from '#core/power-dialer/types.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { takeFocus } from '#ui/popover/elements.ts';
import { SkipIcon, StopIcon } from '../icons.ts';
import styles from './ProspectCard.module.css';
import { StartCallingButton } from './StartCallingButton.tsx';
import type { CallerNumber } from './useCallerNumber.ts';

type Props = {
  prospect: Prospect;
  /**
   * While this is false the prospect stays on show, but skip, stop and the start button are all
   * disabled.
   */
  isProspectReady: boolean;
  /**
   * Held outside the start button, whose key changes with the prospect: a choice kept inside it
   * would be lost at that remount.
   */
  callerNumber: CallerNumber;
  onSkip: () => void;
  onStop: () => void;
};

export function ProspectCard({ prospect, isProspectReady, callerNumber, onSkip, onStop }: Props) {
  const { formatMessage } = useIntl();
  const { id, phoneNumber } = prospect;
  // When this is empty, the heading's label falls back to the number, so a screen reader still has
  // something to say.
  const fullName = formatFullName(prospect);
  const shownNumber = formatPhoneNumberByCountry({ phoneNumber });
  // The icon buttons have no text, so each label serves as both accessible name and title.
  const skipLabel = formatMessage({ id: 'Features.PowerDialer.PreCall.aria_label_skip' });
  const stopLabel = formatMessage({ id: 'Features.PowerDialer.PreCall.aria_label_stop' });

  return (
    <div className={styles.card}>
      <div className={styles.identity}>
        <AvatarCommon fullName={fullName} />
        <div>
          {/* Each new prospect takes the focus, so that a screen reader says whom the next button calls. */}
          <h3 key={id} ref={takeFocus} tabIndex={-1} aria-label={fullName || shownNumber} className={styles.name}>
            {fullName}
          </h3>
          <p className={styles.number}>{shownNumber}</p>
        </div>
      </div>
      <div className={styles.actions}>
        {/* A new key drops a call that still waits for its delay, or for its number to be turned on. */}
        <StartCallingButton
          key={`${id} ${isProspectReady}`}
          phoneNumber={phoneNumber}
          prospectId={id}
          isProspectReady={isProspectReady}
          callerNumber={callerNumber}
        />
        <IconButton
          variant="solid"
          colorScheme="black"
          size="large"
          aria-label={skipLabel}
          title={skipLabel}
          disabled={!isProspectReady}
          testId="power-dialer-pre-call-skip"
          onClick={onSkip}
        >
          <SkipIcon />
        </IconButton>
        <IconButton
          variant="solid"
          colorScheme="destructive"
          size="large"
          aria-label={stopLabel}
          title={stopLabel}
          disabled={!isProspectReady}
          testId="power-dialer-pre-call-stop"
          onClick={onStop}
        >
          <StopIcon />
        </IconButton>
      </div>
    </div>
  );
}
