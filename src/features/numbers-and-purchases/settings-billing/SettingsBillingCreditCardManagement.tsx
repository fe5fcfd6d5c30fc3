/*
 * Builds the card section of the billing page from the supported brands, the saved cards and a
 * wallet button. It also handles the return from adding a card: success gives a toast here, while
 * the flag for a card still being saved goes down to the saved cards. The wallet button keeps its
 * state in its own hook, and names this same page as its callback route.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { translate } from '#core/intl.ts';
import { renderCardBrandImage, renderWalletImage } from '#ui/credit-card/cardImages.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { useAddCreditCardReturn } from '../payments/useAddCreditCardReturn.ts';
import { useGooglePay } from '../payments/useGooglePay.ts';
import { SavedCards } from './SavedCards.tsx';
import styles from './SettingsBillingCreditCardManagement.module.css';
import { SettingsBillingSection } from './SettingsBillingSection.ts';

/**
 * Each entry is both the React key and the name by which the brand image is looked up, so it must
 * be unique and spelled as `renderCardBrandImage` expects. The images appear in this order.
 */
const SUPPORTED_BRANDS = [
  'mastercard',
  'visa',
  'americanexpress',
  'discover',
  'jcb',
  'unionpay',
  'dinersclubinternational',
];

export function SettingsBillingCreditCardManagement() {
  // The container below gets the same constant as its `dataHashId`; the two have to agree for the
  // scroll to find this section.
  useScrollToHashSection(SettingsBillingSection.CREDIT_CARD_MANAGEMENT);
  // While `isSavingCard` is true, `SavedCards` shows no error toast of its own.
  const { isSavingCard } = useAddCreditCardReturn({
    onCardAdded: () => showSuccessToast({ message: translate('General.credit_card_added') }),
  });

  return (
    <PageSettingsSectionContainer dataHashId={SettingsBillingSection.CREDIT_CARD_MANAGEMENT}>
      <PageSettingsTitle>
        <FormattedMessage id="Settings.credit_cards_management_title" />
      </PageSettingsTitle>
      <div className={styles.content}>
        <div className={styles.row}>
          <h3 className={styles.heading}>
            <FormattedMessage id="Settings.credit_cards_supported_brands_heading" />
          </h3>
          {SUPPORTED_BRANDS.map((brand) => (
            <span key={brand} className={styles.brand}>
              {renderCardBrandImage(brand)}
            </span>
          ))}
        </div>
        <SavedCards isSavingCard={isSavingCard} />
        <WalletLinks />
      </div>
    </PageSettingsSectionContainer>
  );
}

function WalletLinks() {
  // Needed for the button's `aria-label`, since its content is just an image or a spinner.
  const { formatMessage } = useIntl();
  // Its flags drive the button: it is absent until Google Pay is available, disabled while the
  // checkout key loads, and shows a spinner while the confirmation URL is pending.
  const wallet = useGooglePay({ callbackRoute: AppRoute.SETTINGS_BILLING });
  return (
    <div className={styles.row}>
      <h3 className={styles.heading}>
        <FormattedMessage id="Settings.credit_cards_3rd_party_links_heading" />
      </h3>
      {wallet.isGooglePayAvailable && (
        <button
          type="button"
          className={styles.wallet}
          aria-label={formatMessage({ id: 'Purchase.PaymentMethodSelection.google_pay_label' })}
          aria-busy={wallet.isConfirmationUrlPending}
          disabled={wallet.isLoadingCheckoutPublicKey}
          onClick={() => wallet.triggerGooglePay()}
        >
          {wallet.isConfirmationUrlPending ? <Loading size="small" /> : renderWalletImage(PaymentMethodType.GOOGLE_PAY)}
        </button>
      )}
    </div>
  );
}
