/*
 * The inputs of the form for a new card: the holder's names, the place for the provider's card
 * fields, and the billing address. They keep no values of their own but read and write the
 * surrounding react-hook-form context, so they must be rendered inside a FormProvider for
 * CardHolder. The chosen country decides which address fields appear, by the same rule that the
 * validation uses.
 */
import { useId } from 'react';
import { useController, useFormContext, useWatch } from 'react-hook-form';
import { FormattedMessage, useIntl } from 'react-intl';
import { CountrySelect } from '#components/countries/CountrySelect.tsx';
import { countryCodes } from '#components/countries/countryCodes.ts';
import type { MessageId } from '#core/intl.ts';
import { testIds } from '#core/testIds.ts';
import { Input } from '#ui/input/Input.tsx';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { type CardHolder, requiresFullBillingAddress } from './billingAddress.ts';
import styles from './CardFields.module.css';
import { CHECKOUT_FLOW_CONTAINER_ID } from './mountCardComponent.ts';

const TEXTS = 'Modals.ModalAddCreditCard.Inputs';

/**
 * A field without `labelId` has no visible label, and its placeholder then serves as its
 * accessible name.
 */
type TextField = { labelId?: MessageId; placeholderId: MessageId; autoComplete: string; testId: string };

/**
 * The country is left out because it has its own select. Any other field added to CardHolder must
 * get an entry here, or this does not compile.
 */
const TEXT_FIELDS: Record<Exclude<keyof CardHolder, 'countryIsoCode'>, TextField> = {
  firstName: {
    labelId: `${TEXTS}.firstName_label`,
    placeholderId: `${TEXTS}.firstName_placeholder`,
    autoComplete: 'cc-given-name',
    testId: testIds.addCreditCardInputFirstname,
  },
  lastName: {
    labelId: `${TEXTS}.lastName_label`,
    placeholderId: `${TEXTS}.lastName_placeholder`,
    autoComplete: 'cc-family-name',
    testId: testIds.addCreditCardInputLastname,
  },
  city: {
    placeholderId: `${TEXTS}.city_placeholder`,
    autoComplete: 'billing address-level2',
    testId: testIds.addCreditCardInputCity,
  },
  address: {
    placeholderId: `${TEXTS}.address_placeholder`,
    autoComplete: 'billing address-line1',
    testId: testIds.addCreditCardInputAddress,
  },
  zipCode: {
    placeholderId: `${TEXTS}.zip_placeholder`,
    autoComplete: 'billing postal-code',
    testId: testIds.addCreditCardInputZip,
  },
};

function HolderField({ name }: { name: keyof typeof TEXT_FIELDS }) {
  const { formatMessage } = useIntl();
  // No `control` is passed, so the controller takes the form from the context.
  const { field, fieldState } = useController<CardHolder>({ name });
  const { labelId, placeholderId, autoComplete, testId } = TEXT_FIELDS[name];
  const placeholder = formatMessage({ id: placeholderId });
  // Ties the label to its input, and stays unique with several fields on the page.
  const id = useId();

  // `aria-label` is set only where there is no visible label, as it would otherwise override that
  // label.
  return (
    <div>
      {labelId && (
        <InputLabel htmlFor={id}>
          <InputLabel.Text>{formatMessage({ id: labelId })}</InputLabel.Text>
        </InputLabel>
      )}
      <Input
        {...field}
        id={id}
        aria-label={labelId ? undefined : placeholder}
        placeholder={placeholder}
        autoComplete={autoComplete}
        errorMessage={fieldState.error?.message}
        data-testid={testId}
      />
    </div>
  );
}

export function CardDetails({ isFlowLoading }: { isFlowLoading: boolean }) {
  // The container has to be in the document while the flow loads, because mountCardComponent looks
  // it up by its id. The loader therefore lies beside it and does not replace it. React renders no
  // children into the container, which leaves its content to the provider.
  return (
    <div className={styles.details}>
      <HolderField name="firstName" />
      <HolderField name="lastName" />
      <div className={styles.hosted}>
        <div id={CHECKOUT_FLOW_CONTAINER_ID} />
        {isFlowLoading && <Loading strategy="absolute" />}
      </div>
    </div>
  );
}

export function BillingAddress() {
  const { setValue, control } = useFormContext<CardHolder>();
  // Subscribes to the country alone, so choosing another one renders the address again with the
  // right fields.
  const countryCode = useWatch({ control, name: 'countryIsoCode' });

  // `setValue` does not validate by default. Without `shouldValidate`, going from FR to GB would
  // leave the form valid although city and address have become required. Hidden fields keep what
  // was typed, so going back to GB shows it again; the resolver keeps it out of a result for FR.
  return (
    <fieldset className={styles.address}>
      <legend className={styles.legend}>
        <FormattedMessage id="Modals.ModalAddCreditCard.BillingAddress.title" />
      </legend>
      <CountrySelect
        countries={countryCodes}
        countryCode={countryCode}
        lazyLoadFlags
        onChange={(code) => setValue('countryIsoCode', code, { shouldValidate: true })}
      />
      {requiresFullBillingAddress(countryCode) && (
        <>
          <HolderField name="city" />
          <HolderField name="address" />
        </>
      )}
      <HolderField name="zipCode" />
    </fieldset>
  );
}
