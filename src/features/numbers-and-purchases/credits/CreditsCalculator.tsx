/*
 * Lets the user pick where a call or message starts and where it goes, and loads the rates for
 * that pair. The two selectors set local state, an effect turns each new pair into a request, and
 * the results read the answer from the store. While rates load, both selectors are disabled, so
 * the pair cannot be changed in the middle of a request.
 */
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { loadBillingRates } from '#core/billing/credits/operations.ts';
import { selectCreditsStatuses } from '#core/billing/credits/selectors.ts';
import { selectDisplayCategories } from '#core/categories/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { selectAllowedCountries, selectAvailableCountries, selectUserCountryIsoCode } from '#core/user/selectors.ts';
import styles from './CreditsCalculator.module.css';
import { CreditsCalculatorCountrySelector } from './CreditsCalculatorCountrySelector.tsx';
import { CreditsCalculatorResults } from './CreditsCalculatorResults.tsx';
import { getDefaultCalculatorCountry } from './calculatorChoices.ts';

/**
 * The destination that is selected before the user has chosen one.
 */
const FIRST_DESTINATION = 'GB';

export function CreditsCalculator() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const userCountry = useAppSelector(selectUserCountryIsoCode);
  const availableCountries = useAppSelector(selectAvailableCountries);
  const allowedCountries = useAppSelector(selectAllowedCountries);
  const categories = useAppSelector(selectDisplayCategories);
  // Covers only a running load. After a failure the selectors are usable again, and choosing
  // another country is a second way out besides the retry button.
  const isLoading = useAppSelector(selectCreditsStatuses).fetchBillingRates === RequestStatus.LOADING;

  // The source is a country code or the id of one of the user's numbers.
  const [source, setSource] = useState(() => getDefaultCalculatorCountry(userCountry, availableCountries));
  // Unlike the source, this is a country code in any case, as its selector is given no numbers.
  const [to, setTo] = useState(FIRST_DESTINATION);
  // Turns the source into the country code that the rates need. The id of a German number becomes
  // `DE`; a chosen `FR` matches no id and is used as it is.
  const from = categories.find(({ id }) => id === source)?.virtualPhoneNumber.countryIsoCode ?? source;

  // Depends on the derived country and not on `source`, so changing from one number to another of
  // the same country sends no new request. It also runs on mount, which loads the rates for the
  // default pair.
  useEffect(() => {
    void dispatch(loadBillingRates({ from, to }));
  }, [dispatch, from, to]);

  return (
    <>
      <div className={styles.countries}>
        <CreditsCalculatorCountrySelector
          title={formatMessage({ id: 'Modals.CreditsOverview.from_title' })}
          description={formatMessage({ id: 'Modals.CreditsOverview.from_description' })}
          countryList={availableCountries}
          categories={categories}
          selectedId={source}
          onSelect={setSource}
          isLoading={isLoading}
        />
        <CreditsCalculatorCountrySelector
          title={formatMessage({ id: 'Modals.CreditsOverview.to_title' })}
          description={formatMessage({ id: 'Modals.CreditsOverview.to_description' })}
          countryList={allowedCountries}
          selectedId={to}
          onSelect={setTo}
          isLoading={isLoading}
        />
      </div>
      <CreditsCalculatorResults onRetry={() => dispatch(loadBillingRates({ from, to }))} />
    </>
  );
}
