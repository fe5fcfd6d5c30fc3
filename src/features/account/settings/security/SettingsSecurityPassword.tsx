/*
 * Changes the user's password from three fields. The typed values and the last refusal are local
 * state, while the store tells whether a request is running. The validation hook supplies the
 * messages for the new and the repeated password and decides, together with a filled current
 * password, whether the button works. A refusal with a known code returns to its field, another
 * error goes to the general handler, and a success empties the form and shows a toast.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { InputPassword } from '#components/inputs/InputPassword.tsx';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { normalizeApiError } from '#core/http/errors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { changeUserPassword } from '#core/user/operations.ts';
import { selectUserStatuses } from '#core/user/selectors.ts';
import { setUpdatePasswordStatus } from '#core/user/state.ts';
import { isKeyOf } from '#core/values.ts';
import { Button } from '#ui/button/Button.tsx';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { InputPasswordConditions } from '../../password/InputPasswordConditions.tsx';
import { usePasswordValidation } from '../../password/usePasswordValidation.ts';
import { SettingsSection } from '../SettingsSection.tsx';
import section from '../section.module.css';
import { SecuritySectionAnchor } from './SecuritySectionAnchor.ts';

/**
 * Serves as the first state and as the reset after a success.
 */
const EMPTY = { current: '', next: '', repeated: '' };
/**
 * Derived from the keys of EMPTY, so that fields, refusals and state cannot drift apart.
 */
type Field = keyof typeof EMPTY;
type Refusal = { field: Field; messageId: MessageId };

/** The refusals that are shown under a field, until the user types there. */
const REFUSALS: Record<string, Refusal> = {
  [API_ERROR_CODES.MFA.PASSWORD_INVALID]: { field: 'current', messageId: 'Mfa.password_invalid' },
  [API_ERROR_CODES.GENERAL.PASSWORD_SAME]: {
    field: 'next',
    messageId: 'Pages.PasswordRecovery.ChangePassword.PasswordSameError',
  },
};

export function SettingsSecurityPassword() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isSaving = useAppSelector(selectUserStatuses).updatePassword === RequestStatus.LOADING;
  const [passwords, setPasswords] = useState(EMPTY);
  const [refusal, setRefusal] = useState<Refusal>();
  // The fields are disabled while saving, and a disabled input cannot keep the focus. The hook
  // gets that flag and the ref of the first field.
  const firstField = useFocusRecovery<HTMLInputElement>(isSaving);
  const validation = usePasswordValidation({ passwordNew: passwords.next, passwordRepeat: passwords.repeated });

  // A refusal takes precedence over the message of the validation. With a refusal for 'next', that
  // field shows the refusal, while 'repeated' still shows its own validation message.
  const getFieldProps = (field: Field, error = '') => ({
    value: passwords[field],
    error: refusal?.field === field ? formatMessage({ id: refusal.messageId }) : error,
    isDisabled: isSaving,
    onChange(value: string) {
      setPasswords({ ...passwords, [field]: value });
      // Only typing in the refused field clears the refusal: one for 'current' stays while the
      // user edits 'next'.
      if (refusal?.field === field) setRefusal(undefined);
    },
  });

  const save = async () => {
    // Clears the refusal of the previous attempt, so that it does not stand under a field while
    // the new request runs.
    setRefusal(undefined);
    try {
      // The repeated password is not sent; it serves the validation only.
      await dispatch(changeUserPassword({ password: passwords.current, newPassword: passwords.next }));
    } catch (error) {
      const { errorCode } = normalizeApiError(error);
      // A code listed in REFUSALS is shown at its field and nowhere else: PASSWORD_SAME lands
      // under 'next'. The handler gets the original error, not the normalized one.
      if (isKeyOf(REFUSALS, errorCode)) setRefusal(REFUSALS[errorCode]);
      else handleApiError({ error });
      // Leaves before the reset below, so after a failure the typed passwords stay in the fields
      // for a correction.
      return;
    }
    dispatch(setUpdatePasswordStatus(RequestStatus.IDLE));
    // Empties all three fields at once, which also disables the button again, because
    // `passwords.current` is empty.
    setPasswords(EMPTY);
    showSuccessToast({
      heading: formatMessage({ id: 'Notifications.Toast.title_success' }),
      message: formatMessage({ id: 'Settings.password_change_success' }),
    });
  };

  return (
    <SettingsSection anchor={SecuritySectionAnchor.PASSWORD} title={<FormattedMessage id="Settings.password" />}>
      <div className={section.fields}>
        <InputPassword
          {...getFieldProps('current')}
          ref={firstField}
          hasToggleVisibility
          label={formatMessage({ id: 'Settings.current_password' })}
          placeholder={formatMessage({ id: 'Settings.Password.current_password_placeholder' })}
          autoComplete="current-password"
        />
        <div>
          <InputPassword
            {...getFieldProps('next', validation.passwordNewErrorMessage)}
            hasToggleVisibility
            label={formatMessage({ id: 'Settings.new_password' })}
            placeholder={formatMessage({ id: 'Settings.Password.new_password_placeholder' })}
            autoComplete="new-password"
          />
          <InputPasswordConditions passwordConditions={validation.passwordConditions} />
        </div>
        <InputPassword
          {...getFieldProps('repeated', validation.passwordRepeatErrorMessage)}
          label={formatMessage({ id: 'Settings.repeat_password' })}
          placeholder={formatMessage({ id: 'Settings.Password.repeat_new_password_placeholder' })}
          autoComplete="new-password"
        />
        <Button
          variant="outline"
          className={section.button}
          disabled={!passwords.current || !validation.isPasswordValid || isSaving}
          onClick={save}
        >
          <FormattedMessage id="Settings.set_new_password" />
        </Button>
      </div>
    </SettingsSection>
  );
}
