import { useId, useState } from 'react';
import { Controller } from 'react-hook-form';
import { FormattedMessage } from 'react-intl';
import { CountrySelect } from '#components/countries/CountrySelect.tsx';
import { countryCodes } from '#components/countries/countryCodes.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { selectKycAddressValidationCountry, selectKycStatusDescription } from '#core/categories/kycSelectors.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { Checkbox } from '#ui/checkbox/Checkbox.tsx';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { AddressField } from './address/AddressField.tsx';
import styles from './address/addressForm.module.css';
import { useAddressForm } from './address/useAddressForm.ts';

/** The country under validation cannot be changed. */
const ignoreChoice = () => {};

/** Lets the user find and confirm the postal address that a country asks for. */
export default function ModalConfirmAddress() {
  const { close } = useModalInstance();
  // Saving moves the status on to the next number, also when its answer is lost and the user has to press again.
  const [description] = useState(useAppSelector(selectKycStatusDescription));
  const [country] = useState(useAppSelector(selectKycAddressValidationCountry));
  const { control, addressError, isLoading, isSaving, typeAddress, chooseAddress, submit } = useAddressForm(
    country,
    close,
  );
  const countryCode = country?.countryIso?.toUpperCase();
  const isCountryLocked = !countryCode || countryCode === 'FR';
  const addressId = useId();

  return (
    <PopupVertical size="large">
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading>
          <FormattedMessage id="Modals.ConfirmAddress.heading" />
        </PopupVertical.Heading>
        {description && <PopupVertical.SubHeading>{description}</PopupVertical.SubHeading>}
      </PopupVertical.Header>
      <PopupVertical.Body>
        <div className={styles.fields}>
          <div>
            <InputLabel.Text>
              <FormattedMessage id="Modals.ConfirmAddress.Labels.country" />
            </InputLabel.Text>
            <CountrySelect
              countries={countryCodes}
              countryCode={countryCode}
              isDisabled={isCountryLocked || isLoading}
              lazyLoadFlags
              onChange={ignoreChoice}
            />
          </div>
          <div>
            <InputLabel htmlFor={addressId}>
              <InputLabel.Text>
                <FormattedMessage id="Modals.ConfirmAddress.Labels.postal_address" />
              </InputLabel.Text>
            </InputLabel>
            {isLoading ? (
              <LoadingSkeleton className={styles.skeleton} />
            ) : (
              <Controller
                control={control}
                name="address"
                render={({ field: { ref, value } }) => (
                  <AddressField
                    ref={ref}
                    id={addressId}
                    autoFocus={isCountryLocked}
                    countryIsoCode={country?.countryIso ?? ''}
                    value={value}
                    errorMessage={addressError}
                    onType={typeAddress}
                    onChoose={chooseAddress}
                  />
                )}
              />
            )}
          </div>
          <Controller
            control={control}
            name="confirmationInfoValidity"
            render={({ field: { ref, value, onChange }, fieldState: { invalid } }) => (
              <Checkbox
                ref={ref}
                colorScheme="b2c"
                className={styles.checkbox}
                aria-invalid={invalid}
                checked={value}
                onChange={onChange}
              >
                <FormattedMessage id="Modals.ConfirmAddress.i_confirm_info_is_true" />
              </Checkbox>
            )}
          />
        </div>
      </PopupVertical.Body>
      <PopupVertical.Footer className={styles.footer}>
        <Button size="large" variant="ghost" colorScheme="black" onClick={() => close()}>
          <FormattedMessage id="Modals.ConfirmAddress.Buttons.cancel" />
        </Button>
        <Button size="large" loading={isSaving} onClick={submit}>
          <FormattedMessage id="Modals.ConfirmAddress.Buttons.confirm" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
