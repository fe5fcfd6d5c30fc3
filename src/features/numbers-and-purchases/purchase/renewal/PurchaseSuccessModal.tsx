import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { ModalsDialog } from '#components/modals/ModalsDialog.tsx';
import { ModalsDialogType } from '#components/modals/ModalsDialogType.ts';
import { clearPurchase } from '#core/billing/purchase/operations.ts';
import { clearPurchaseSession } from '#core/billing/purchase/purchaseSession.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { Modal } from '#ui/modal/Modal.tsx';

/** Only its button closes it. That clears the purchase, which leads away from the page. */
export function PurchaseSuccessModal() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  // A reload must not offer the paid renewal again.
  useEffect(clearPurchaseSession, []);

  return (
    <Modal isOpen>
      <ModalsDialog
        type={ModalsDialogType.SUCCESS}
        title={formatMessage({ id: 'Purchase.Notifications.success_title' })}
        content={formatMessage({ id: 'Purchase.Notifications.success_description' })}
        buttonText={formatMessage({ id: 'Purchase.Notifications.success_button' })}
        onButtonClick={() => dispatch(clearPurchase())}
      />
    </Modal>
  );
}
