import { useIntl } from 'react-intl';
import { PageEmptyStateCore } from '#components/page-kit/PageEmptyStateCore.tsx';
import { PageEmptyStateType } from '#components/page-kit/PageEmptyStateType.ts';
import { PageUnFocusedStateType } from '#components/page-kit/PageUnFocusedStateType.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { UnfocusedPane } from '../page/DetailPane.tsx';

export function PageEmptyStateCalls() {
  const { isUserB2B, isUserPremium, canUserMakeCalls } = useUserCapabilities();
  return (
    <PageEmptyStateCore
      type={PageEmptyStateType.CALLS}
      isUserB2B={isUserB2B}
      isUserPremium={isUserPremium}
      hasButton={canUserMakeCalls}
      buttonOnClick={() => void showModal(ModalId.DIALPAD, {})}
    />
  );
}

export function PageUnFocusedStateCalls() {
  const { formatMessage } = useIntl();
  return (
    <UnfocusedPane
      type={PageUnFocusedStateType.CALLS}
      title={formatMessage({ id: 'PageUnFocusedState.Calls.title' })}
      description={formatMessage({ id: 'PageUnFocusedState.Calls.description' })}
    />
  );
}
