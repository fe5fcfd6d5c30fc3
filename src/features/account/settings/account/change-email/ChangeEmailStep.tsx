import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { MfaPopupBody } from '../../../mfa/MfaPopupBody.tsx';
import { MfaPopupInfo } from '../../../mfa/MfaPopupInfo.tsx';
import { Letter } from '../../../password-recovery/Letter.tsx';
import styles from './ChangeEmailStep.module.css';

type Props = {
  /** The new address, which the info line names. */
  email: string;
  texts: Record<'heading' | 'info' | 'cancel' | 'confirm', MessageId>;
  canConfirm: boolean;
  isLoading: boolean;
  onConfirm: () => void;
  onCancel: () => void;
  /** The step's own fields. */
  children: ReactNode;
};

/** What both steps of a change of address look like. */
export const ChangeEmailStep = ({ email, texts, canConfirm, isLoading, onConfirm, onCancel, children }: Props) => (
  <form
    className={styles.form}
    onSubmit={(event) => {
      event.preventDefault();
      onConfirm();
    }}
  >
    <PopupVertical.Header>
      <PopupVertical.Heading>
        <FormattedMessage id={texts.heading} />
      </PopupVertical.Heading>
    </PopupVertical.Header>
    <PopupVertical.Body>
      <MfaPopupBody illustration={<Letter />}>
        <MfaPopupInfo>
          <span>
            <FormattedMessage id={texts.info} values={{ email: <b className={styles.email}>{email}</b> }} />
          </span>
        </MfaPopupInfo>
        {children}
      </MfaPopupBody>
    </PopupVertical.Body>
    <PopupVertical.Footer>
      <Button size="large" variant="ghost" colorScheme="black" onClick={onCancel}>
        <FormattedMessage id={texts.cancel} />
      </Button>
      <Button type="submit" size="large" disabled={!canConfirm} loading={isLoading}>
        <FormattedMessage id={texts.confirm} />
      </Button>
    </PopupVertical.Footer>
  </form>
);
