import { useEffect, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { countryNames } from '#components/countries/countryNames.ts';
import { Illustration } from '#components/illustrations/Illustration.tsx';
import { IllustrationName } from '#components/illustrations/IllustrationName.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { fetchPlanOfCardCountry } from '#core/billing/purchase/operations.ts';
import { selectPurchase } from '#core/billing/purchase/selectors.ts';
import type { ProductPrice } from '#core/billing/purchase/types.ts';
import { useCurrencyFormatter } from '#core/billing/useCurrencyFormatter.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { DEFAULT_REGION, parsePhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useEvent } from '#core/useEvent.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupHorizontal } from '#ui/popup/PopupHorizontal.tsx';
import styles from './ModalsBuyerCountryMismatch.module.css';

type Props = { cardCountry: string; onSubmit: (plan: ProductPrice) => void; onClose: () => void };

function useBuyerCountryMismatchPrice(cardCountry: string, onFailure: () => void) {
  const dispatch = useAppDispatch();
  const [plan, setPlan] = useState<ProductPrice>();
  const fail = useEvent(() => {
    handleApiError({ error: API_ERROR_CODES.HTTP.UNKNOWN_ERROR });
    onFailure();
  });

  useEffect(() => {
    let isCurrent = true;
    void dispatch(fetchPlanOfCardCountry(cardCountry)).then((found) => {
      if (!isCurrent) return;
      if (found) setPlan(found);
      else fail();
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, cardCountry, fail]);

  return plan;
}

/** Offers the price that holds for the country of a refused card. */
export function ModalsBuyerCountryMismatch({ cardCountry, onSubmit, onClose }: Props) {
  const plan = useBuyerCountryMismatchPrice(cardCountry, onClose);

  return (
    <Modal isOpen onClose={onClose}>
      <PopupHorizontal illustration={<Illustration name={IllustrationName.CREDIT_CARD_LOCATION} />}>
        <PopupHorizontal.Header>
          <PopupHorizontal.Heading type="h2">
            <FormattedMessage id="Modals.BuyerCountryMismatch.title" />
          </PopupHorizontal.Heading>
        </PopupHorizontal.Header>
        <PopupHorizontal.Body className={styles.body}>
          {plan ? (
            <Explanation plan={plan} />
          ) : (
            <>
              <LoadingSkeleton className={styles.shortSkeleton} />
              <LoadingSkeleton className={styles.tallSkeleton} />
            </>
          )}
        </PopupHorizontal.Body>
        <PopupHorizontal.Footer className={styles.footer}>
          <Button colorScheme="brand-b2c" size="large" disabled={!plan} onClick={() => plan && onSubmit(plan)}>
            <FormattedMessage id="Modals.BuyerCountryMismatch.confirm" />
          </Button>
          <Button variant="ghost" colorScheme="black" size="large" onClick={onClose}>
            <FormattedMessage id="Modals.BuyerCountryMismatch.cancel" />
          </Button>
        </PopupHorizontal.Footer>
      </PopupHorizontal>
    </Modal>
  );
}

function Explanation({ plan }: { plan: ProductPrice }) {
  const formatCurrency = useCurrencyFormatter();
  const language = useAppSelector(selectUserLanguage);
  const numberCountry = parsePhoneNumber(useAppSelector(selectPurchase).virtualPhoneNumber)?.country ?? DEFAULT_REGION;

  return (
    <>
      <p>
        <FormattedMessage id="Modals.BuyerCountryMismatch.description" />
      </p>
      <p>
        <FormattedMessage
          id="Modals.BuyerCountryMismatch.new_price_for_country"
          values={{
            price: <strong>{formatCurrency(plan.price, plan.currencyCode)}</strong>,
            countryName: <strong>{countryNames[language][numberCountry]}</strong>,
          }}
        />
      </p>
    </>
  );
}
