/*
 * Runs the dialog that confirms the e-mail method with a one-time code. The outer component sends
 * the code and owns the verification request, while the inner popup collects the digits.
 * NewCodesModal receives the same request, whose answer carries the backup codes. The sent code is
 * forgotten once the verification succeeds, or once the method turns out to be on although the
 * request failed.
 */
import { useIntl } from 'react-intl';
import { OTP_CONSTANTS } from '#core/session/codeTiming.ts';
import { useMfaSendCodeWithMethodCreationMutation, useMfaVerifyCodeMutation } from '#core/session/mfaApi.ts';
import { MfaMethodType } from '#core/session/types.ts';
import { testIds } from '#core/testIds.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { MfaPopupCodeInput } from './MfaInputs.tsx';
import { MfaPopupForm } from './MfaPopupForm.tsx';
import { NewCodesModal } from './NewCodesModal.tsx';
import { ResendCode } from './ResendCode.tsx';
import { setupIllustration } from './twoFactorDrawings.tsx';
import { useMfaPopupInputs } from './useMfaPopupInputs.ts';
import { type SentCode, useSentCode } from './useSentCode.ts';

const TEXTS = {
  title: 'Modals.MfaEmailVerification.title',
  description: 'Modals.MfaEmailVerification.description',
  cancel: 'Modals.MfaEmailVerification.cancel_button',
  submit: 'Modals.MfaEmailVerification.verify_button',
} as const;
const TEST_IDS = {
  title: testIds.modalMfaEmailVerificationTitle,
  cancel: testIds.modalMfaEmailVerificationButtonCancel,
  submit: testIds.modalMfaEmailVerificationButtonVerify,
};

/**
 * Used for sending and for verifying, which must name the same method.
 */
const methodType = MfaMethodType.EMAIL;

type Props = {
  isOpen: boolean;
  /** Whether the second factor is on by now. */
  isOn: boolean;
  onClose: () => void;
};

/** Turns the second factor on, and shows the first backup codes. */
export function MfaSetupModal({ isOpen, isOn, onClose }: Props) {
  const [send] = useMfaSendCodeWithMethodCreationMutation();
  // useSentCode decides whether a sending should also create the method; this callback only passes
  // the flag on.
  const sentCode = useSentCode(isOpen, (shouldCreateMethod) => send({ methodType, shouldCreateMethod }));
  const [verify, request] = useMfaVerifyCodeMutation();
  const onVerify = async (code: string) => {
    // After a wrong code there is no data, so the sent code is kept and the user can try again.
    // Success does not close the dialog, unlike in MfaDisableMethod, because the backup codes are
    // still to be shown.
    if ((await verify({ methodType, code })).data) sentCode.forget();
  };
  // The answer with the codes may be lost. Then the dialog has nothing left to do; the page offers to make new ones.
  useOnSuccess(isOn && request.isError, () => {
    sentCode.forget();
    // The request keeps its error until it is reset, and this component can outlive the closed
    // dialog, so the old error would meet the user at the next opening.
    request.reset();
    onClose();
  });

  // The cancel handler comes from NewCodesModal and may be undefined, in which case the form
  // disables its cancel button.
  return (
    <NewCodesModal isOpen={isOpen} onClose={onClose} request={request}>
      {(onCancel) => (
        <EmailVerificationPopup sentCode={sentCode} request={request} onVerify={onVerify} onCancel={onCancel} />
      )}
    </NewCodesModal>
  );
}

type PopupProps = {
  sentCode: SentCode;
  request: { isLoading: boolean; error?: unknown };
  onVerify: (code: string) => void;
  onCancel?: () => void;
};

/**
 * Keeps only the typed digits; sending, verifying and closing are all left to MfaSetupModal.
 */
function EmailVerificationPopup({ sentCode, request, onVerify, onCancel }: PopupProps) {
  const errorMessage = useIntl().formatMessage({ id: 'Mfa.invalid_code' });
  const {
    inputs: { otp },
    setInputValue,
  } = useMfaPopupInputs({ inputs: { otp: { errorMessage } }, responseError: request.error });

  // With no backup code to fall back on at this stage, the full length of the one-time code is the
  // only condition for submitting.
  return (
    <MfaPopupForm
      texts={TEXTS}
      propTestIds={TEST_IDS}
      illustration={setupIllustration}
      isWaiting={sentCode.isWaiting}
      canSubmit={otp.value.length === OTP_CONSTANTS.OTP_CODE_LENGTH}
      isSubmitting={request.isLoading}
      onSubmit={() => onVerify(otp.value)}
      onCancel={onCancel}
    >
      <MfaPopupCodeInput
        value={otp.value}
        error={otp.errorMessage}
        onChange={(value) => setInputValue({ name: 'otp', value })}
      />
      <ResendCode {...sentCode.resendProps} />
    </MfaPopupForm>
  );
}
