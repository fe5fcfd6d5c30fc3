/*
 * Renders the card of one number: its head, a notice of a waiting renewal change, and rows for
 * country, usage, duration and date. The texts come from a hook and may be missing, while the
 * loading state is read from the store by each statistics row. If the plan renews automatically,
 * the duration row gets a button that opens the renewal dialog for this number.
 */
import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { FlagRound } from '#components/flags/FlagRound.tsx';
import { FlagRoundSize } from '#components/flags/FlagRoundSize.ts';
import { selectPlansAndOffersStatuses } from '#core/billing/plans-and-offers/selectors.ts';
import { selectFetchCategoriesStatisticsStatus } from '#core/categories/selectors.ts';
import type { Category, PlanStatus } from '#core/categories/types.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { selectAllowedCountries } from '#core/user/selectors.ts';
import { ChangeRenewalPeriodButton } from '../purchase/ChangeRenewalPeriodButton.tsx';
import { ModalsRenewalPeriod } from './ModalsRenewalPeriod.tsx';
import styles from './PlanDetailsCard.module.css';
import { PlanDetailsCardBody, PlanDetailsCardBodyItem, PlanDetailsCardCore } from './PlanDetailsCard.tsx';
import { useModalOpenState, useRenewalPeriodInfo } from './renewalProduct.ts';
import { SettingsPlansNumbersCardHead } from './SettingsPlansNumbersCardHead.tsx';
import { SettingsPlansRenewalChangeInfo } from './SettingsPlansRenewalChangeInfo.tsx';
import { useNumberPlanTexts } from './useNumberPlanTexts.ts';

const TEXTS = 'Pages.Settings.Plans.Numbers.DetailsCard';

/**
 * Typed as a full Record, so a new plan status does not compile until it has a label here.
 */
const DATE_LABELS: Record<PlanStatus, MessageId> = {
  SUBSCRIPTION_ACTIVE: 'Pages.Settings.Plans.General.label_date_subscription_active',
  PURCHASE_ACTIVE: 'Pages.Settings.Plans.General.label_date_purchase_active',
  EXPIRED: 'Pages.Settings.Plans.General.label_date_expired',
  SUBSCRIPTION_CANCELLED: 'Pages.Settings.Plans.General.label_date_cancelled',
};

export function SettingsPlansNumbersCard({ category }: { category: Category }) {
  const { name, subscriptionId, virtualPhoneNumber } = category;
  const { countryIsoCode, smsSupported, planStatus } = virtualPhoneNumber;
  // Undefined when the country is not among the allowed ones; the row then shows the flag without
  // a name.
  const country = useAppSelector(selectAllowedCountries).find(({ code }) => code === countryIsoCode);
  const texts = useNumberPlanTexts(category);
  const { isPlanAutoRenewable, nextRenewalPeriod, shouldOpenModal } = useRenewalPeriodInfo(category);
  // The dialog can start open without a click when shouldOpenModal says so. It is rendered just
  // for plans that renew automatically, so for others this state has no visible effect.
  const modal = useModalOpenState({ isModalOpenByDefault: shouldOpenModal });

  // The notice needs both the period and the subscription id, because taking the change back is
  // requested by that id.
  return (
    <PlanDetailsCardCore aria-label={name}>
      <SettingsPlansNumbersCardHead category={category} />
      <PlanDetailsCardBody>
        {nextRenewalPeriod && subscriptionId && (
          <SettingsPlansRenewalChangeInfo nextRenewalPeriod={nextRenewalPeriod} subscriptionId={subscriptionId} />
        )}
        <PlanDetailsCardBodyItem
          label={<FormattedMessage id={`${TEXTS}.${smsSupported ? 'label_number' : 'label_number_landline'}`} />}
          value={
            <>
              <FlagRound country={countryIsoCode} size={FlagRoundSize.MINI} />
              {country?.name}
            </>
          }
        />
        <StatisticsRow labelId={`${TEXTS}.label_sms`} text={texts.sms} />
        <StatisticsRow labelId={`${TEXTS}.label_calls`} text={texts.calls} />
        {isPlanAutoRenewable && (
          <>
            <StatisticsRow
              labelId={`${TEXTS}.label_duration`}
              text={texts.duration}
              action={<ChangeRenewalPeriodButton onClick={modal.onModalOpenHandler} />}
            />
            <ModalsRenewalPeriod isOpen={modal.isModalOpen} onClose={modal.onModalCloseHandler} product={category} />
          </>
        )}
        <StatisticsRow labelId={DATE_LABELS[planStatus]} text={texts.date} />
      </PlanDetailsCardBody>
    </PlanDetailsCardCore>
  );
}

/** The section starts its request after the first render, so IDLE counts as loading. */
function selectAreRowsLoading(state: RootState): boolean {
  // Loading offers and plans counts too, so opening the renewal dialog can put these rows back
  // into skeletons. IDLE does not count for the plans, as the rows would otherwise wait until
  // something requests them. Statistics SUCCEEDED with plans LOADING gives true; both FAILED gives
  // false, and the rows show their text or the fallback.
  const status = selectFetchCategoriesStatisticsStatus(state);
  const plansStatus = selectPlansAndOffersStatuses(state).fetchAvailableOffersAndPlans;
  return status === RequestStatus.IDLE || status === RequestStatus.LOADING || plansStatus === RequestStatus.LOADING;
}

/**
 * An empty text is treated like a missing one and gives the muted error value. The selector hook
 * inside the JSX is legal because it runs unconditionally on each render.
 */
function StatisticsRow({ labelId, text, action }: { labelId: MessageId; text?: string; action?: ReactNode }) {
  const fallback = (
    <span className={styles.muted}>
      <FormattedMessage id={`${TEXTS}.value_error`} />
    </span>
  );
  return (
    <PlanDetailsCardBodyItem
      label={<FormattedMessage id={labelId} />}
      value={text || fallback}
      isLoading={useAppSelector(selectAreRowsLoading)}
      action={action}
    />
  );
}
