import { useEffect, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { useNavigate } from 'react-router';
import { saveCreditsProductId } from '#core/billing/credits/chosenPack.ts';
import { loadCreditProductsWithPrices } from '#core/billing/credits/operations.ts';
import { selectCreditProductById } from '#core/billing/credits/selectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import type { ModalProps } from '#core/modals/modalIds.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { Alert } from '#ui/alert/Alert.tsx';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { CreditPackList } from './credits/CreditPackList.tsx';
import styles from './ModalsPurchaseCredits.module.css';

/** Lets the user choose a pack of credits, and leads to the page that pays for it. */
export default function ModalsPurchaseCredits({ notEnoughCreditsForAction = false }: ModalProps['PURCHASE_CREDITS']) {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const { close } = useModalInstance();
  const [productId, setProductId] = useState('');
  const isOnSale = useAppSelector((state) => selectCreditProductById(state, productId) !== undefined);

  useEffect(() => void dispatch(loadCreditProductsWithPrices()), [dispatch]);

  function goToPayment() {
    close();
    saveCreditsProductId(productId);
    void navigate(AppRoute.PURCHASE_CREDITS);
  }

  return (
    <PopupVertical size="large">
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading>
          <FormattedMessage id="Modals.PurchaseCredits.title" />
        </PopupVertical.Heading>
        <PopupVertical.SubHeading>
          <FormattedMessage id="Modals.PurchaseCredits.sub_heading" />
        </PopupVertical.SubHeading>
      </PopupVertical.Header>
      <PopupVertical.Body className={styles.body}>
        {notEnoughCreditsForAction && (
          <Alert colorScheme="warning" variant="translucent" size="small">
            <FormattedMessage id="Modals.PurchaseCredits.out_of_credits" />
          </Alert>
        )}
        <CreditPackList selectedProductId={productId} onSelect={setProductId} />
      </PopupVertical.Body>
      <PopupVertical.Footer>
        <Button
          variant="ghost"
          colorScheme="black"
          size="large"
          testId={testIds.purchaseCreditsModalCancelButton}
          onClick={() => close()}
        >
          <FormattedMessage id="Modals.PurchaseCredits.Buttons.cancel" />
        </Button>
        <Button
          size="large"
          testId={testIds.purchaseCreditsModalContinueButton}
          disabled={!isOnSale}
          onClick={goToPayment}
        >
          <FormattedMessage id="Modals.PurchaseCredits.Buttons.continue" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
