import { useIntl } from 'react-intl';
import { ButtonDashboard } from '#components/buttons/ButtonDashboard.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { useSIPCallMake } from '#features/call-screen/useSIPCallMake.ts';

/** What the user can start from every communication page. */
export function SubHeaderActions() {
  const { formatMessage } = useIntl();
  const { canUserMakeCalls } = useUserCapabilities();
  const { canUserMakeCallsBySIP } = useSIPCallMake();
  const isAccountBlocked = useAppSelector(selectIsKycBlocked);

  return (
    canUserMakeCalls && (
      <ButtonDashboard
        iconName={IconName.CALL}
        text={formatMessage({ id: 'SubHeader.Actions.make_a_call' })}
        isDisabled={!canUserMakeCallsBySIP || isAccountBlocked}
        onClick={() => void showModal(ModalId.DIALPAD, {})}
      />
    )
  );
}
