/*
 * Warns that the address has to be confirmed, and opens the modal for it from a button inside the
 * banner. The banner takes no props and does not decide whether it is needed, so the parent must
 * render it only when the warning applies.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { Button } from '#ui/button/Button.tsx';
import { WarningBanner } from './address/WarningBanner.tsx';

export function KycAddressValidationBanner() {
  const { formatMessage } = useIntl();
  return (
    <WarningBanner
      title={formatMessage({ id: 'Components.KycAddressValidationBanner.kyc_address_confirmation_required_title' })}
      description={formatMessage({
        id: 'Components.KycAddressValidationBanner.kyc_address_confirmation_required_description',
      })}
      action={
        <Button
          variant="outline"
          colorScheme="warning"
          size="small"
          onClick={() => void showModal(ModalId.CONFIRM_ADDRESS, {})}
        >
          <FormattedMessage id="Components.KycAddressValidationBanner.open_my_personal_data" />
        </Button>
      }
    />
  );
}
