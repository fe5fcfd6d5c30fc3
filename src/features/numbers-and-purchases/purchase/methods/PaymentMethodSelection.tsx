/*
 * Lets the user choose between a credit card and Google Pay, with the choice kept in the store.
 * Until the list of cards has been fetched there is only a loading sign. Afterwards a click
 * dispatches the choice, the selector returns the new method, and both options derive their
 * checked state from it. The management of saved cards appears only under a selected credit card
 * option.
 */
import { useId } from 'react';
import { FormattedMessage } from 'react-intl';
import { IconSize } from '#components/icon/IconSize.ts';
import { Info } from '#components/info/Info.tsx';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { selectCreditCardsStatus, selectDefaultCreditCard } from '#core/billing/credit-cards/selectors.ts';
import { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import {
  chooseCreditCard,
  choosePaymentMethod,
  initialisePaymentMethod,
} from '#core/billing/purchase-flow/operations.ts';
import { selectSelectedPaymentMethod } from '#core/billing/purchase-flow/selectors.ts';
import type { AppRoute } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { PaymentMethodSelector } from '#ui/payment-method-selector/PaymentMethodSelector.tsx';
import { Heading } from '#ui/typography/Heading.tsx';
import { PaymentCreditCardManagement } from './PaymentCreditCardManagement.tsx';
import styles from './PaymentMethodSelection.module.css';

/**
 * Without Google Pay the option stays visible but disabled. The route is passed on to the part
 * that adds a new card.
 */
type Props = { isGooglePayAvailable: boolean; routeCreditCardCallback: AppRoute };

export function PaymentMethodSelection({ isGooglePayAvailable, routeCreditCardCallback }: Props) {
  const dispatch = useAppDispatch();
  const titleId = useId();
  const cardsStatus = useAppSelector(selectCreditCardsStatus);
  // May be missing, for instance when the user has no saved card; chooseCreditCard is then
  // dispatched with undefined instead of an id.
  const defaultCard = useAppSelector(selectDefaultCreditCard);
  // As both options compare against this one value, they can never be checked together, and
  // neither is while no method is set.
  const method = useAppSelector(selectSelectedPaymentMethod);
  // Also tells TypeScript that method is set wherever this is true, which the reading of method.id
  // below needs. That works only as long as both are constants.
  const isCardSelected = method?.type === PaymentMethodType.CREDIT_CARD;

  // IDLE counts as loading, so the options do not flash up before the request has started. FAILED
  // goes on instead: the options are still shown, under a warning that offers a retry. The return
  // has to stay below the hooks, since React needs the same ones to run in each render.
  if (cardsStatus === RequestStatus.IDLE || cardsStatus === RequestStatus.LOADING) return <Loading />;

  return (
    <div className={styles.selection}>
      <Heading id={titleId} type="h2" size="small" weight="bold">
        <FormattedMessage id="Purchase.PaymentMethodSelection.title" />
      </Heading>
      {cardsStatus === RequestStatus.FAILED && (
        <PageSettingsRetryWarning onClickRetry={() => dispatch(initialisePaymentMethod())} />
      )}
      <PaymentMethodSelector aria-labelledby={titleId}>
        <PaymentMethodSelector.CreditCard
          label={<FormattedMessage id="Purchase.PaymentMethodSelection.credit_card_label" />}
          checked={isCardSelected}
          onChange={() => dispatch(chooseCreditCard(defaultCard?.methodId))}
        >
          {isCardSelected && (
            <PaymentCreditCardManagement selectedId={method.id} callbackRoute={routeCreditCardCallback} />
          )}
        </PaymentMethodSelector.CreditCard>
        <PaymentMethodSelector.GooglePay
          label={<FormattedMessage id="Purchase.PaymentMethodSelection.google_pay_label" />}
          disabled={!isGooglePayAvailable}
          checked={method?.type === PaymentMethodType.GOOGLE_PAY}
          onChange={() => dispatch(choosePaymentMethod({ type: PaymentMethodType.GOOGLE_PAY }))}
        />
      </PaymentMethodSelector>
      <Info iconSize={IconSize.TINY}>
        <FormattedMessage id="Premium.summary_info" />
      </Info>
    </div>
  );
}
