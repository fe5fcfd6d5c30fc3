/*
 * Runs the dialog that removes the e-mail method. The outer component owns the sent code and the
 * deletion request, and the inner popup holds what the user types and turns it into one proof.
 * That proof goes up to `disable`, which closes the dialog on success; on failure the error
 * travels back down through `request` to the inputs.
 */
import { useIntl } from 'react-intl';
import { OTP_CONSTANTS } from '#core/session/codeTiming.ts';
import { useMfaDeleteMethodMutation, useMfaSendCodeMutation } from '#core/session/mfaApi.ts';
import { MfaMethodType } from '#core/session/types.ts';
import { testIds } from '#core/testIds.ts';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { MfaPopupBackupCodeInput, MfaPopupCodeInput } from './MfaInputs.tsx';
import { MfaPopupForm, MfaPopupSeparator } from './MfaPopupForm.tsx';
import { ResendCode } from './ResendCode.tsx';
import { twoFactorIllustration } from './twoFactorDrawings.tsx';
import { useMfaPopupInputs } from './useMfaPopupInputs.ts';
import { type SentCode, useSentCode } from './useSentCode.ts';

const TEXTS = {
  title: 'Modals.MfaDisableMethod.title',
  description: 'Modals.MfaDisableMethod.description',
  cancel: 'Modals.MfaDisableMethod.cancel_button',
  submit: 'Modals.MfaDisableMethod.disable_button',
} as const;
const TEST_IDS = {
  title: testIds.modalMfaDisableMethodTitle,
  cancel: testIds.modalMfaDisableMethodButtonCancel,
  submit: testIds.modalMfaDisableMethodButtonDisable,
};

/**
 * The key tells the two kinds apart, and it is spread into the deletion request next to
 * methodType.
 */
type Proof = { code: string } | { recoveryCode: string };

/**
 * Shared by sending and deleting, so that the code is requested for the same method that it
 * removes.
 */
const methodType = MfaMethodType.EMAIL;

/** Turns the second factor off. The user must enter a fresh code or a backup code. */
export function MfaDisableMethod({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const [send] = useMfaSendCodeMutation();
  // The hook runs whether or not the dialog is showing, so it has to be told through isOpen.
  const sentCode = useSentCode(isOpen, () => send({ methodType }));
  // It stands above the `Modal`, so that a dialog which is opened again still waits for the deletion under way.
  const [deleteMethod, request] = useMfaDeleteMethodMutation();

  const disable = async (proof: Proof) => {
    // The call reports failure in its result and does not throw. Returning here keeps the dialog
    // open and the sent code remembered, so the user can correct the entry.
    if ((await deleteMethod({ methodType, ...proof })).error) return;
    sentCode.forget();
    onClose();
  };

  return (
    <Modal isOpen={isOpen} onClose={onClose}>
      <PopupVertical size="large">
        <DisableMethodPopup sentCode={sentCode} request={request} onDisable={disable} onCancel={onClose} />
      </PopupVertical>
    </Modal>
  );
}

type PopupProps = {
  sentCode: SentCode;
  request: { isLoading: boolean; error?: unknown };
  onDisable: (proof: Proof) => void;
  onCancel: () => void;
};

/**
 * Both inputs share one message, as either of them can hold the code that was refused.
 */
function DisableMethodPopup({ sentCode, request, onDisable, onCancel }: PopupProps) {
  const errorMessage = useIntl().formatMessage({ id: 'Mfa.invalid_code' });
  const {
    inputs: { otp, backupCode },
    setInputValue,
  } = useMfaPopupInputs({
    inputs: { otp: { errorMessage }, backupCode: { errorMessage } },
    responseError: request.error,
  });

  // A one-time code must have its full length, while a backup code only has to be non-empty. The
  // one-time code goes first if it has any text; otherwise the backup code is sent without
  // surrounding spaces, so " abcd-1 " becomes { recoveryCode: 'abcd-1' }. Cancel stays enabled
  // during the deletion.
  return (
    <MfaPopupForm
      texts={TEXTS}
      propTestIds={TEST_IDS}
      illustration={twoFactorIllustration}
      isWaiting={sentCode.isWaiting}
      isDestructive
      canSubmit={otp.value.length === OTP_CONSTANTS.OTP_CODE_LENGTH || backupCode.value !== ''}
      isSubmitting={request.isLoading}
      onSubmit={() => onDisable(otp.value ? { code: otp.value } : { recoveryCode: backupCode.value.trim() })}
      onCancel={onCancel}
    >
      <MfaPopupCodeInput
        value={otp.value}
        error={otp.errorMessage}
        onChange={(value) => setInputValue({ name: 'otp', value })}
      />
      <ResendCode {...sentCode.resendProps} />
      <MfaPopupSeparator />
      <MfaPopupBackupCodeInput
        value={backupCode.value}
        error={backupCode.errorMessage}
        onChange={(value) => setInputValue({ name: 'backupCode', value })}
      />
    </MfaPopupForm>
  );
}
