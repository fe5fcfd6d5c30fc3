import type { FormEvent } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { useMfaGenerateBackupCodesMutation } from '#core/session/mfaApi.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { MfaPopupBody } from '../mfa/MfaPopupBody.tsx';
import { MfaPopupInfo } from '../mfa/MfaPopupInfo.tsx';
import { MfaPopupPasswordInput } from '../mfa/MfaPopupPasswordInput.tsx';
import { mfaPopupIllustration } from '../mfa/mfaPopupIllustration.tsx';
import { useMfaPopupInputs } from '../mfa/useMfaPopupInputs.ts';

type Props = { onClose: () => void; setRecoveryCodes: (codes: string[]) => void };

/** The password is the only proof left to ask for. */
export function LastBackupCodeGeneratePopup({ onClose, setRecoveryCodes }: Props) {
  const { formatMessage } = useIntl();
  const [generate, { isLoading, error }] = useMfaGenerateBackupCodesMutation();
  const { inputs, setInputValue } = useMfaPopupInputs({
    inputs: { password: { errorMessage: formatMessage({ id: 'Mfa.password_invalid' }) } },
    responseError: error,
  });
  const { value: password, errorMessage } = inputs.password;

  const onSubmit = async (event: FormEvent) => {
    event.preventDefault();
    if (!password || isLoading) return;
    // The request tells of its failures itself.
    const { data } = await generate({ password });
    if (data?.recoveryCodes) setRecoveryCodes(data.recoveryCodes);
  };

  return (
    <PopupVertical size="large">
      <PopupVertical.Header>
        <PopupVertical.Heading {...testIdProps(testIds.modalMfaLastBackupCodeGenerateTitle)}>
          <FormattedMessage id="Modals.MfaLastBackupCodeUsed.second_screen_title" />
        </PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.Body>
        <form id="generate-backup-codes" onSubmit={onSubmit}>
          <MfaPopupBody illustration={mfaPopupIllustration}>
            <MfaPopupInfo>
              <FormattedMessage id="Modals.MfaLastBackupCodeUsed.second_screen_description" />
            </MfaPopupInfo>
            <MfaPopupPasswordInput
              autoFocus
              value={password}
              error={errorMessage}
              onChange={(value) => setInputValue({ name: 'password', value })}
            />
          </MfaPopupBody>
        </form>
      </PopupVertical.Body>
      <PopupVertical.Footer>
        <Button
          size="large"
          variant="ghost"
          colorScheme="black"
          testId={testIds.modalMfaLastBackupCodeGenerateButtonCancel}
          onClick={onClose}
        >
          <FormattedMessage id="Modals.MfaLastBackupCodeUsed.cancel_button" />
        </Button>
        <Button
          type="submit"
          form="generate-backup-codes"
          size="large"
          disabled={!password}
          loading={isLoading}
          testId={testIds.modalMfaLastBackupCodeGenerateButtonGenerate}
        >
          <FormattedMessage id="Modals.MfaLastBackupCodeUsed.second_screen_generate_button" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
