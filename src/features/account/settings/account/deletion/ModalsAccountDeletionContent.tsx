/*
 * Shows the two steps of the deletion as one form whose submit button changes its meaning. The
 * first submit only moves from the confirmations to the password field, and the second passes the
 * password to the parent through onConfirm. The ticks, the password and the current step live
 * here, while isDeleting comes from the parent, which runs the deletion. There is no way back to
 * the first step; the cancel button calls onCancel at either one.
 */
import { type FormEvent, useEffect, useRef, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { Illustration } from '#components/illustrations/Illustration.tsx';
import { IllustrationName } from '#components/illustrations/IllustrationName.ts';
import { Info } from '#components/info/Info.tsx';
import { InputPassword } from '#components/inputs/InputPassword.tsx';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalFooter } from '#components/modals/ModalFooter.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import type { MessageId } from '#core/intl.ts';
import { Button } from '#ui/button/Button.tsx';
import { CONFIRMATIONS, DeletionConfirmations } from './DeletionConfirmations.tsx';
import styles from './ModalsAccountDeletionContent.module.css';

const AccountDeletionStep = { VALIDATION: 0, CONFIRMATION: 1 } as const;
type AccountDeletionStep = (typeof AccountDeletionStep)[keyof typeof AccountDeletionStep];

type Props = { isDeleting: boolean; onConfirm: (password: string) => void; onCancel: () => void };

export function ModalsAccountDeletionContent({ isDeleting, onConfirm, onCancel }: Props) {
  const { formatMessage } = useIntl();
  const [step, setStep] = useState<AccountDeletionStep>(AccountDeletionStep.VALIDATION);
  // Holds the ids of the ticked confirmations. The submit button compares its length with
  // CONFIRMATIONS, so an id must not be in it twice: with three confirmations, two ticks keep the
  // button disabled and the third enables it.
  const [ticked, setTicked] = useState<MessageId[]>([]);
  const [password, setPassword] = useState('');
  // Stays null during the first step, because the password field is not rendered then.
  const passwordInput = useRef<HTMLInputElement>(null);
  const isValidation = step === AccountDeletionStep.VALIDATION;

  useEffect(() => {
    // An effect runs after the render that swaps the confirmations for the password field, so the
    // ref is already set here. Calling focus in submit would be too early, as the field does not
    // exist yet at that point.
    if (!isValidation) passwordInput.current?.focus();
  }, [isValidation]);

  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load a page, which would lose the
    // state of the dialog.
    event.preventDefault();
    if (isValidation) setStep(AccountDeletionStep.CONFIRMATION);
    else onConfirm(password);
  };

  return (
    <form className={styles.form} onSubmit={submit}>
      <ModalHeader title={formatMessage({ id: 'Settings.ModalAccountDeletion.title' })} />
      <ModalBody>
        <Illustration name={IllustrationName.ACCOUNT_DELETE} className={styles.illustration} />
        <Info className={styles.warning}>
          <FormattedMessage id="Settings.ModalAccountDeletion.warning" />
        </Info>
        {isValidation ? (
          <DeletionConfirmations ticked={ticked} onChange={setTicked} />
        ) : (
          <InputPassword
            ref={passwordInput}
            value={password}
            onChange={setPassword}
            label={formatMessage({ id: 'Settings.ModalAccountDeletion.confirmation_password_title' })}
            autoComplete="current-password"
            hasToggleVisibility
          />
        )}
      </ModalBody>
      <ModalFooter>
        <Button size="large" variant="ghost" colorScheme="black" disabled={isDeleting} onClick={onCancel}>
          <FormattedMessage id="Settings.ModalAccountDeletion.button_cancel" />
        </Button>
        <Button
          type="submit"
          size="large"
          colorScheme="destructive"
          disabled={isValidation ? ticked.length < CONFIRMATIONS.length : password === ''}
          loading={isDeleting}
        >
          <FormattedMessage
            id={
              isValidation
                ? 'Settings.ModalAccountDeletion.button_continue'
                : 'Settings.ModalAccountDeletion.button_confirm'
            }
          />
        </Button>
      </ModalFooter>
    </form>
  );
}
