/*
 * Renders the card of the user's own plan and picks its body by the kind of user: business,
 * premium or starter. Only the premium body needs the offer, so it loads it on mount and shows
 * skeletons until the request has succeeded. It also owns the renewal dialog and the notice of a
 * waiting change.
 */
import { useEffect } from 'react';
import { FormattedMessage } from 'react-intl';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { selectPlansAndOffersStatuses, selectUserOffer } from '#core/billing/plans-and-offers/selectors.ts';
import { OfferStatus } from '#core/billing/plans-and-offers/types.ts';
import { loadUserOffer } from '#core/billing/plans-and-offers/userOffer.ts';
import { formatShortDate } from '#core/dates.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { ChangeRenewalPeriodButton } from '../purchase/ChangeRenewalPeriodButton.tsx';
import { ModalsRenewalPeriod } from './ModalsRenewalPeriod.tsx';
import styles from './PlanDetailsCard.module.css';
import { PlanDetailsCardBody, PlanDetailsCardBodyItem, PlanDetailsCardCore } from './PlanDetailsCard.tsx';
import { useModalOpenState, useRenewalPeriodInfo } from './renewalProduct.ts';
import { SettingsPlansRenewalChangeInfo } from './SettingsPlansRenewalChangeInfo.tsx';
import { SettingsPlansUserOfferCardBodyB2B } from './SettingsPlansUserOfferCardBodyB2B.tsx';
import { SettingsPlansUserOfferCardHead } from './SettingsPlansUserOfferCardHead.tsx';
import { SettingsPlansUserOfferCardUpgradeBanner } from './SettingsPlansUserOfferCardUpgradeBanner.tsx';

const TEXTS = 'Pages.Settings.Plans.UserOffer.Banner';

export function SettingsPlansUserOfferCard() {
  const { isUserPremium, isUserStarter, isUserB2B, hasCategories } = useUserCapabilities();
  // This merely creates an element. For a B2B user it is never rendered, so PremiumDetails does
  // not mount and sends no request.
  const consumerBody = isUserPremium ? <PremiumDetails /> : <PlatformRow plan="starter" />;

  return (
    <PlanDetailsCardCore>
      <SettingsPlansUserOfferCardHead />
      {isUserStarter && hasCategories && <SettingsPlansUserOfferCardUpgradeBanner />}
      {isUserB2B ? <SettingsPlansUserOfferCardBodyB2B /> : <PlanDetailsCardBody>{consumerBody}</PlanDetailsCardBody>}
    </PlanDetailsCardCore>
  );
}

/**
 * Depends on nothing that is loaded, so it can also be shown when the offer request has failed.
 */
const PlatformRow = ({ plan }: { plan: 'starter' | 'premium' }) => (
  <PlanDetailsCardBodyItem
    label={<FormattedMessage id={`${TEXTS}.label_platform`} />}
    value={<FormattedMessage id={`${TEXTS}.value_platform_${plan}`} />}
  />
);

function PremiumDetails() {
  const dispatch = useAppDispatch();
  const { hasCategories } = useUserCapabilities();
  const status = useAppSelector(selectPlansAndOffersStatuses).fetchUserOffer;
  const offer = useAppSelector(selectUserOffer);
  const { isPlanAutoRenewable, nextRenewalPeriod, shouldOpenModal } = useRenewalPeriodInfo(offer);
  // The same condition guards the button below, so without numbers the dialog neither starts open
  // nor can be opened from here.
  const modal = useModalOpenState({ isModalOpenByDefault: shouldOpenModal && hasCategories });
  // IDLE counts as loading, which covers the first render before the effect has sent the request.
  // FAILED counts as well but is handled by the early return.
  const isLoading = status !== RequestStatus.SUCCEEDED;

  // The block body of void keeps the promise from being returned, as React expects an effect to
  // return a cleanup function or nothing.
  useEffect(() => void dispatch(loadUserOffer()), [dispatch]);

  // Stands after all hooks so that their order is the same on each render. Rows with offer data
  // are left out here, and a successful retry brings them back.
  if (status === RequestStatus.FAILED) {
    return (
      <>
        <PageSettingsRetryWarning className={styles.notice} onClickRetry={() => dispatch(loadUserOffer())} />
        <PlatformRow plan="premium" />
      </>
    );
  }
  // The dialog is a sibling of the duration row, so it is not affected when that row switches to a
  // skeleton. The date is labelled as a renewal only for an ACTIVE offer and as an expiration for
  // any other status; without a date the value stays empty.
  return (
    <>
      {nextRenewalPeriod && offer.subscriptionId && (
        <SettingsPlansRenewalChangeInfo nextRenewalPeriod={nextRenewalPeriod} subscriptionId={offer.subscriptionId} />
      )}
      <PlatformRow plan="premium" />
      {isPlanAutoRenewable && (
        <>
          <PlanDetailsCardBodyItem
            label={<FormattedMessage id={`${TEXTS}.label_duration`} />}
            value={<FormattedMessage id={`${TEXTS}.value_duration`} values={{ duration: offer.planDuration }} />}
            isLoading={isLoading}
            action={hasCategories && <ChangeRenewalPeriodButton onClick={modal.onModalOpenHandler} />}
          />
          <ModalsRenewalPeriod isOpen={modal.isModalOpen} onClose={modal.onModalCloseHandler} product={offer} />
        </>
      )}
      <PlanDetailsCardBodyItem
        label={
          <FormattedMessage
            id={`${TEXTS}.label_date_${offer.status === OfferStatus.ACTIVE ? 'renewal' : 'expiration'}`}
          />
        }
        value={offer.expirationDate && formatShortDate(offer.expirationDate)}
        isLoading={isLoading}
      />
    </>
  );
}
