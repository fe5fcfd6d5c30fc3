/*
 * Renders one line of the wrap-up from a finished call: an icon, the formatted phone number, the
 * direction and the formatted duration. The direction is a fixed text for outgoing calls and does
 * not depend on the wrap-up.
 */
import { FormattedMessage } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { formatCallDuration } from '#core/calls/callDuration.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import type { WrapUp } from '#core/power-dialer/types.ts';
import styles from './CallLine.module.css';

export const CallLine = ({ wrapUp: { phoneNumber, durationSeconds } }: { wrapUp: WrapUp }) => (
  <p className={styles.line}>
    <glyphs.CALL className={styles.icon} />
    <span className={styles.number}>{formatPhoneNumber(phoneNumber)}</span>
    <span className={styles.direction}>
      <FormattedMessage id="Features.PowerDialer.WrapUp.label_outgoing_call" />
    </span>
    {formatCallDuration({ callDuration: durationSeconds }).callDurationAsFormatted}
  </p>
);
