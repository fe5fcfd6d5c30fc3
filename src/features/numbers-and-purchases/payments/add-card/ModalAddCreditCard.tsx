/*
 * Modal in which a user types a new card and submits it. The outer component lives on while closed
 * and prepares the key and script; the inner one exists only while open and joins the address
 * form, the provider's card fields and the submission. A submit passes the validated holder and
 * the flow's `tokenize` to useCardSubmission, which closes the modal when it is done. Closing
 * unmounts the inner part, so each opening starts with a fresh form.
 */
import { useEffect, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { FormattedMessage } from 'react-intl';
import { clearCheckoutCallbackPath } from '#core/billing/checkout/callbackPath.ts';
import { translate } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { showCardErrorToast } from '../cardErrorToast.ts';
import { loadCardProvider } from '../cardProvider.ts';
import { useCheckoutPublicKey } from '../useCheckoutPublicKey.ts';
import { billingAddressResolver, type CardHolder, selectCardCountryCode } from './billingAddress.ts';
import { CardAddingInfo } from './CardAddingInfo.tsx';
import { BillingAddress, CardDetails } from './CardFields.tsx';
import styles from './ModalAddCreditCard.module.css';
import { useCardSubmission } from './useCardSubmission.ts';
import { useCheckoutFlow } from './useCheckoutFlow.ts';

/**
 * The submit button sits in the footer, outside the form element, and is tied to it by this id.
 */
const FORM_ID = 'add-credit-card-form';
const MINIMUM_LOADER_MS = 800;

type Props = { isOpen: boolean; onRequestClose: () => void };

/** While it is closed, it already loads the provider's key and script. */
export function ModalAddCreditCard({ isOpen, onRequestClose }: Props) {
  const { isLoading: isKeyLoading } = useCheckoutPublicKey();
  // Opening the modal tries again, and tells the user of a failure.
  useEffect(() => void loadCardProvider().catch(() => {}), []);

  // Every way out of OpenModal comes through here: cancelling, finishing, or a flow that cannot
  // load. The stored return path is thus dropped whenever the modal closes.
  function close() {
    clearCheckoutCallbackPath();
    onRequestClose();
  }

  return isOpen && <OpenModal isKeyLoading={isKeyLoading} onClose={close} />;
}

/**
 * Returns true for the first 800 ms after mounting. The timer is cleared on unmount, so a modal
 * closed early sets no state afterwards.
 */
function useMinimumLoaderTime(): boolean {
  const [isRunning, setIsRunning] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsRunning(false), MINIMUM_LOADER_MS);
    return () => clearTimeout(timer);
  }, []);
  return isRunning;
}

function OpenModal({ isKeyLoading, onClose }: { isKeyLoading: boolean; onClose: () => void }) {
  const countryCode = useAppSelector(selectCardCountryCode);
  // The hook has to stay on the left of `||`. On the right it would be skipped while the key is
  // loading, and React needs the same hooks in each render. A key that arrives after 300 ms still
  // shows the loader for 800 ms; one that takes 2000 ms shows it for 2000 ms.
  const isLoading = useMinimumLoaderTime() || isKeyLoading;
  // The default values count only when the form is created, so a later change of the country in
  // the store does not overwrite the user's choice. Optional fields start as empty strings too,
  // which keeps their inputs controlled.
  const form = useForm<CardHolder>({
    mode: 'onChange',
    resolver: billingAddressResolver,
    defaultValues: { firstName: '', lastName: '', countryIsoCode: countryCode, zipCode: '', city: '', address: '' },
  });
  const { isSubmitting, submit, stopSpinner } = useCardSubmission({ onDone: onClose });
  // Gets the expected country from the store, not the one chosen in the form, so changing the
  // select passes nothing new to the flow. An error of the flow frees the form again through
  // `stopSpinner`.
  const flow = useCheckoutFlow({
    countryCode,
    onError: stopSpinner,
    // Without the card fields the form is of no use, so the modal closes and a toast tells why.
    onLoadError() {
      showCardErrorToast(translate('Errors.oops'));
      onClose();
    },
  });
  // The form knows nothing of the card number, which is typed into the provider's fields, so both
  // sides must report valid.
  const canSubmit = form.formState.isValid && flow.isCardValid;

  // Waits for the loader to go, then puts the cursor into the first field.
  useEffect(() => {
    if (!isLoading) form.setFocus('firstName');
  }, [isLoading, form.setFocus]);

  // While a submit runs, the form is `inert`: its fields cannot be edited or focused, so the
  // holder that was sent matches what is on screen.
  return (
    <Modal isOpen onClose={onClose}>
      <PopupWide>
        <PopupWide.Header className={styles.header}>
          <PopupWide.Heading type="h2">
            <FormattedMessage id="Settings.billing_add_card_modal_title" />
          </PopupWide.Heading>
        </PopupWide.Header>
        <PopupWide.Body className={styles.body}>
          {isLoading && <Loading strategy="absolute" />}
          <form
            id={FORM_ID}
            noValidate
            className={styles.form}
            data-loading={isLoading}
            inert={isSubmitting}
            onSubmit={form.handleSubmit((holder) => submit(holder, flow.tokenize))}
          >
            <FormProvider {...form}>
              <CardDetails isFlowLoading={flow.isLoading} />
              <BillingAddress />
            </FormProvider>
            <CardAddingInfo />
          </form>
        </PopupWide.Body>
        <PopupWide.Footer className={styles.footer}>
          <Button
            variant="ghost"
            colorScheme="black"
            size="large"
            testId={testIds.addCreditCardButtonCancel}
            onClick={onClose}
          >
            <FormattedMessage id="Settings.billing_add_card_cancel" />
          </Button>
          <Button
            type="submit"
            form={FORM_ID}
            colorScheme="brand-b2c"
            size="large"
            testId={testIds.addCreditCardButtonSubmit}
            disabled={!canSubmit}
            loading={isSubmitting}
          >
            <FormattedMessage id="Settings.billing_add_card_validate" />
          </Button>
        </PopupWide.Footer>
        <PopupWide.CloseButton disabled={isSubmitting} onClick={onClose} />
      </PopupWide>
    </Modal>
  );
}
