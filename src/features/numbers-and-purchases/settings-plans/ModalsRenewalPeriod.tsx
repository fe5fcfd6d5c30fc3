/*
 * Shows a dialog that lists the renewal periods of one product, either the user's offer or a
 * number, and sends the chosen one to the billing store. When the content mounts it loads the
 * prices if the product is paid by card, and the body goes from skeletons to choices as the
 * request status and the plans arrive. The selected period is derived on each render from the
 * user's pick and the product's upcoming period. Updating dispatches the change, and once that has
 * finished the dialog is handed to onClose.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { InputCheckbox } from '#components/inputs/InputCheckbox.tsx';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { isPaidByCreditCard, isUserOfferAutoRenewable } from '#core/billing/plans-and-offers/renewal.ts';
import { changeRenewalPeriod } from '#core/billing/plans-and-offers/renewalPeriod.ts';
import { loadAvailableOffersAndPlans } from '#core/billing/plans-and-offers/renewalPlans.ts';
import { selectPlansAndOffers } from '#core/billing/plans-and-offers/selectors.ts';
import { setSubscriptionIdForRenewalPeriodChange } from '#core/billing/plans-and-offers/state.ts';
import { selectCategoriesStatistics } from '#core/categories/selectors.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { LoadingSkeletonList } from '../plans/LoadingSkeletonList.tsx';
import { RenewalPeriodChoices } from '../plans/RenewalPeriodChoices.tsx';
import dialogStyles from '../plans/renewalPeriodDialog.module.css';
import styles from './ModalsRenewalPeriod.module.css';
import { isUserOffer, type Product, useRenewalPeriodPlans } from './renewalProduct.ts';

type Props = { isOpen: boolean; onClose: () => void; product: Product };

/** Lets the user choose how many months the next renewal of a subscription buys. */
export const ModalsRenewalPeriod = ({ isOpen, onClose, product }: Props) => (
  <Modal isOpen={isOpen} onClose={onClose}>
    <PopupVertical className={dialogStyles.card}>
      <Content product={product} onClose={onClose} />
    </PopupVertical>
  </Modal>
);

/**
 * Holds all hooks and state as a child of Modal, so the local choices and the mount effect live as
 * long as this element and not as long as the outer component.
 */
function Content({ product, onClose }: Omit<Props, 'isOpen'>) {
  const dispatch = useAppDispatch();
  const { statuses, userOffer, availableOffers } = useAppSelector(selectPlansAndOffers);
  const numberCount = useAppSelector(selectCategoriesStatistics).length;
  const { availablePlans, subscriptionId, planDuration, nextPlanDuration } = useRenewalPeriodPlans(product);
  // Stays undefined until the user picks, so the preselection keeps following the product's data
  // when it arrives or changes after the first render.
  const [chosenPeriod, setChosenPeriod] = useState<number>();
  const [appliesToPremium, setAppliesToPremium] = useState(false);
  const [appliesToNumbers, setAppliesToNumbers] = useState(false);
  const [isAnswered, setIsAnswered] = useState(false);
  useOnSuccess(isAnswered, onClose);

  const isOffer = isUserOffer(product);
  const isByCard = isPaidByCreditCard({ product });
  // A change already waiting for the next renewal wins over the current period. With planDuration
  // 1 and nextPlanDuration 12, 12 is preselected.
  const upcomingPeriod = nextPlanDuration ?? planDuration;
  const period = chosenPeriod ?? upcomingPeriod;
  // Undefined means there is nothing to send, either because the pick equals the upcoming period
  // or because no plan has that length. With 12 upcoming, picking 12 gives undefined, while
  // picking 1 finds the plan with months 1.
  const newPlan = period === upcomingPeriod ? undefined : availablePlans?.find(({ months }) => months === period);
  // Offered just for a number, as an offer cannot be applied additionally to itself. The premium
  // offer must also exist for the selected period, so this box can come and go as the user
  // switches periods.
  const canApplyToPremium =
    !isOffer &&
    isUserOfferAutoRenewable({ offer: userOffer }) &&
    availableOffers.some(({ months }) => months === period);
  // A number counts itself, so it needs at least one other: a count of 1 hides the box for a
  // number but shows it for the offer.
  const canApplyToNumbers = numberCount > (isOffer ? 0 : 1);

  // The periods show at once with the prices of an earlier visit, but a choice waits for those of today.
  const pricesStatus = statuses.fetchAvailableOffersAndPlans;
  const hasPrices = pricesStatus === RequestStatus.SUCCEEDED;
  const loadPlans = () => dispatch(loadAvailableOffersAndPlans());
  // An effect event reads the current values without being a dependency. Listing loadPlans as a
  // dependency would rerun the effect on each render, because the function is created anew every
  // time.
  const onOpen = useEffectEvent(() => {
    dispatch(setSubscriptionIdForRenewalPeriodChange(''));
    if (isByCard) void loadPlans();
  });
  useEffect(() => onOpen(), []);

  // The tick for premium survives a switch to a period without a premium offer, where its box is
  // hidden. Combining it with canApplyToPremium keeps that hidden tick from being sent.
  async function update() {
    if (!newPlan || !subscriptionId || !planDuration) return;
    await dispatch(
      changeRenewalPeriod({
        subscriptionId,
        productId: newPlan.productId,
        currentPlanDuration: planDuration,
        nextPlanDuration: newPlan.months,
        additionallyApplyToPremiumOffer: canApplyToPremium && appliesToPremium,
        additionallyApplyToAllNumbers: appliesToNumbers,
      }),
    );
    setIsAnswered(true);
  }

  // The order of the checks matters. The payment source comes first because no prices are
  // requested on mount for other sources, and a failure comes before the plans so that a failed
  // refresh is not hidden by earlier ones. Skeletons need both plans and a successful answer to be
  // missing; an empty or single-entry list leaves nothing to select.
  function renderBody() {
    if (!isByCard) return <FormattedMessage id="Modals.RenewalPeriod.unsupported_purchase_source" />;
    if (pricesStatus === RequestStatus.FAILED) return <PageSettingsRetryWarning onClickRetry={loadPlans} />;
    if (!availablePlans && !hasPrices) return <LoadingSkeletonList />;
    if (!availablePlans || availablePlans.length <= 1) {
      return <FormattedMessage id="Modals.RenewalPeriod.nothing_to_select" />;
    }
    return (
      <>
        <p className={styles.info}>
          <FormattedMessage id="Modals.RenewalPeriod.info" />
        </p>
        <RenewalPeriodChoices plans={availablePlans} selectedPeriod={period} onSelect={setChosenPeriod} />
        <div className={styles.checkboxes}>
          {canApplyToPremium && (
            <InputCheckbox checked={appliesToPremium} onChange={setAppliesToPremium}>
              <FormattedMessage id="Modals.RenewalPeriod.checkbox_apply_to_premium" />
            </InputCheckbox>
          )}
          {canApplyToNumbers && (
            <InputCheckbox checked={appliesToNumbers} onChange={setAppliesToNumbers}>
              <FormattedMessage id="Modals.RenewalPeriod.checkbox_apply_to_all_numbers" />
            </InputCheckbox>
          )}
        </div>
      </>
    );
  }

  // Plans from an earlier load can be picked during a refresh, but the update button stays
  // disabled until the request has succeeded and the pick differs from the upcoming period.
  return (
    <>
      <Header product={product} />
      <PopupVertical.Body className={styles.body}>{renderBody()}</PopupVertical.Body>
      <PopupVertical.Footer>
        <Button variant="ghost" colorScheme="black" size="large" onClick={onClose}>
          <FormattedMessage id="Modals.RenewalPeriod.button_cancel" />
        </Button>
        <Button
          size="large"
          loading={statuses.changeDuration === RequestStatus.LOADING}
          disabled={!isByCard || !hasPrices || !newPlan || availablePlans?.length === 1}
          onClick={update}
        >
          <FormattedMessage id="Modals.RenewalPeriod.button_update" />
        </Button>
      </PopupVertical.Footer>
    </>
  );
}

/**
 * The type guard also narrows the product, which is what makes virtualPhoneNumber readable in the
 * second branch.
 */
const Header = ({ product }: Pick<Props, 'product'>) => (
  <PopupVertical.Header className={dialogStyles.header}>
    <PopupVertical.Heading>
      {isUserOffer(product) ? (
        <FormattedMessage id="Modals.RenewalPeriod.title_with_offer" />
      ) : (
        <FormattedMessage
          id="Modals.RenewalPeriod.title_with_number"
          values={{
            number: <span className={dialogStyles.number}>{formatPhoneNumber(product.virtualPhoneNumber.number)}</span>,
          }}
        />
      )}
    </PopupVertical.Heading>
  </PopupVertical.Header>
);
