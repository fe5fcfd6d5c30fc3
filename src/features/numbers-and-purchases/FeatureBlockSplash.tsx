/*
 * Explains why a feature is blocked and, where the user can act on it, offers the way forward. One
 * picture and one requirement are shown side by side. The requirement is chosen from the store and
 * the user's capabilities in a fixed order: identity check first, then the lack of a number, then
 * the Premium upgrade. Each case brings its own texts, and the upgrade case also carries the
 * purchase modals.
 */
import { FormattedMessage } from 'react-intl';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { PremiumPromoSource } from '#core/analytics/events.ts';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Button } from '#ui/button/Button.tsx';
import styles from './FeatureBlockSplash.module.css';
import { FeatureIllustration } from './plans/FeatureIllustration.tsx';
import { ModalsPremiumPlan } from './plans/ModalsPremiumPlan.tsx';
import { openNumberShop } from './plans/openNumberShop.ts';
import { usePremiumPromotion } from './plans/usePremiumPromotion.ts';
import type { FeatureBlockType } from './useBlockedFeaturePath.ts';

/**
 * The `Record` type makes a new feature type fail to compile until it has a title here. The
 * upgrade case alone uses these titles.
 */
const SPLASH_TEXTS: Record<FeatureBlockType, MessageId> = {
  CALLS: 'FeatureBlockSplash.calls',
  MESSAGES: 'FeatureBlockSplash.messages',
  VOICEMAILS: 'FeatureBlockSplash.voicemails',
  CONTACTS: 'FeatureBlockSplash.contacts',
};

type Props = { feature: FeatureBlockType };

/** Takes the place of a page that the account may not use yet, and says what would unlock it. */
export default function FeatureBlockSplash({ feature }: Props) {
  return (
    <div className={styles.splash}>
      <div className={styles.picture}>
        <FeatureIllustration feature={feature} />
      </div>
      <div className={styles.content}>
        <Requirement feature={feature} />
      </div>
      <PageViewTracker />
    </div>
  );
}

/**
 * The order of the checks decides which obstacle is named when several apply: a starter who is
 * blocked by KYC and has no categories sees just the KYC text. If none applies, the result is
 * `false` and the content stays empty.
 */
function Requirement({ feature }: Props) {
  const isKycBlocked = useAppSelector(selectIsKycBlocked);
  const { hasCategories, isUserStarter, isUserB2C } = useUserCapabilities();

  if (isKycBlocked) return <KYCRequirement isUserB2C={isUserB2C} />;
  if (!hasCategories) return <NoCategories isUserB2C={isUserB2C} />;
  return isUserStarter && <PremiumCTA feature={feature} />;
}

const Title = ({ id }: { id: MessageId }) => (
  <h2 className={styles.title}>
    <FormattedMessage id={id} />
  </h2>
);

/**
 * Offers no button, only a title and a description. The suffix selects the wording, so a private
 * user gets `kyc_required_header_b2c`, and both ids must exist for each of the two editions.
 */
function KYCRequirement({ isUserB2C }: { isUserB2C: boolean }) {
  const edition = isUserB2C ? 'b2c' : 'b2b';
  return (
    <>
      <Title id={`FeatureBlockSplash.kyc_required_header_${edition}`} />
      <p className={styles.description}>
        <FormattedMessage id={`FeatureBlockSplash.kyc_required_description_${edition}`} />
      </p>
    </>
  );
}

/**
 * A business user sees the title alone; the button to the number shop is for private users.
 */
const NoCategories = ({ isUserB2C }: { isUserB2C: boolean }) => (
  <>
    <Title id={`FeatureBlockSplash.no_categories_header_${isUserB2C ? 'b2c' : 'b2b'}`} />
    {isUserB2C && (
      <Button colorScheme="brand-b2c" onClick={openNumberShop}>
        <FormattedMessage id="FeatureBlockSplash.no_categories_cta" />
      </Button>
    )}
  </>
);

/**
 * The promotion hook is called here and not in the parent, so it runs only when the upgrade is
 * what the user needs. The button stays disabled until there is price data. After a failure, the
 * warning below it offers a retry, which is the way to get that data.
 */
function PremiumCTA({ feature }: Props) {
  const promotion = usePremiumPromotion(PremiumPromoSource.SPLASH);
  return (
    <>
      <Title id={SPLASH_TEXTS[feature]} />
      <Button
        iconLeft={<IconCommon name={IconName.PREMIUM_CROWN} size={IconSize.TINY} />}
        loading={promotion.isLoading}
        disabled={!promotion.hasPriceData}
        onClick={promotion.openModal}
      >
        <FormattedMessage
          id={`FeatureBlockSplash.button_${promotion.isTrialAvailable ? 'trial_available' : 'upgrade'}`}
        />
      </Button>
      {promotion.hasFailed && <PageSettingsRetryWarning onClickRetry={promotion.retry} />}
      <ModalsPremiumPlan {...promotion.modalProps} />
    </>
  );
}
