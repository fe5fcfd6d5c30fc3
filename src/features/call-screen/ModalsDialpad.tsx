/*
 * Frames the dial pad in a popup and hands it the number to start with. It watches the store for
 * ringing local calls and closes itself when there is one, also if that is already so when it
 * opens.
 */
import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import type { ModalProps } from '#core/modals/modalIds.ts';
import { selectLocalRingingCalls } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { ModalsDialpadContent } from './dial-pad/ModalsDialpadContent.tsx';
import styles from './ModalsDialpad.module.css';

/** The dial pad. It closes as soon as the other party's phone rings. */
export default function ModalsDialpad({
  prefilledPhoneNumber = '',
  isPrefilledPhoneNumberInvalid = false,
}: ModalProps['DIALPAD']) {
  const { formatMessage } = useIntl();
  const { close } = useModalInstance();
  const { dataSIPCallsByLocalAndRinging: ringingCalls } = useAppSelector(selectLocalRingingCalls);

  // Reduced to a boolean, so that a second ringing call does not run the effect again.
  const isRinging = ringingCalls.length > 0;
  // Keeps `close` out of the dependencies while still calling its latest version.
  const closeDialPad = useEffectEvent(() => close());
  useEffect(() => {
    if (isRinging) closeDialPad();
  }, [isRinging]);

  // The key joins both props, as in `123 false`, so a change of either mounts the content anew.
  // What was typed into the old one is dropped in favour of the new prefilled number.
  return (
    <PopupVertical className={styles.card}>
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading>{formatMessage({ id: 'SubHeader.Actions.make_a_call' })}</PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.CloseButton onClick={() => close()} />
      <PopupVertical.Body className={styles.body}>
        <ModalsDialpadContent
          key={`${prefilledPhoneNumber} ${isPrefilledPhoneNumberInvalid}`}
          prefilledPhoneNumber={prefilledPhoneNumber}
          isPrefilledPhoneNumberInvalid={isPrefilledPhoneNumberInvalid}
        />
      </PopupVertical.Body>
    </PopupVertical>
  );
}
