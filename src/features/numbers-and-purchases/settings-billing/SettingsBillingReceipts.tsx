/*
 * Requests the receipts when the section mounts and shows them grouped by purchase. The request
 * leaves its result in the store, where this section reads only the status and `Groups` reads the
 * data. `Groups` is mounted only after success, so it need not deal with loading or failure. The
 * retry button dispatches the same request, whose progress shows through the same status.
 */
import { useEffect } from 'react';
import { FormattedMessage } from 'react-intl';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import { fetchReceiptsList } from '#core/billing/receipts/operations.ts';
import { selectReceiptsData, selectReceiptsStatus } from '#core/billing/receipts/selectors.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { InfoAlert } from '#ui/info-alert/InfoAlert.tsx';
import { LoadingSkeletonList } from '../plans/LoadingSkeletonList.tsx';
import { ReceiptsGroup } from './ReceiptsGroup.tsx';
import styles from './receipts.module.css';
import { SettingsBillingSection } from './SettingsBillingSection.ts';

/**
 * The title and the info box show under every status; a status that is none of the three below
 * adds nothing to them.
 */
export function SettingsBillingReceipts() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectReceiptsStatus);

  useScrollToHashSection(SettingsBillingSection.RECEIPTS);
  useEffect(() => {
    // `dispatch` keeps its identity, so the request goes out on mount and not on later renders.
    // Its promise is not awaited, because the outcome arrives as `status`.
    void dispatch(fetchReceiptsList());
  }, [dispatch]);

  return (
    <PageSettingsSectionContainer dataHashId={SettingsBillingSection.RECEIPTS}>
      <PageSettingsTitle>
        <FormattedMessage id="Settings.Receipts.section_title" />
      </PageSettingsTitle>
      <div className={styles.groups}>
        <InfoAlert>
          <FormattedMessage id="Settings.Receipts.info_box" />
        </InfoAlert>
        {status === RequestStatus.LOADING && <LoadingSkeletonList />}
        {status === RequestStatus.SUCCEEDED && <Groups />}
        {status === RequestStatus.FAILED && (
          <>
            <PageSettingsRetryWarning onClickRetry={() => dispatch(fetchReceiptsList())} />
            <p className={styles.empty}>
              <FormattedMessage id="Settings.DataError.no_data_label" />
            </p>
          </>
        )}
      </div>
    </PageSettingsSectionContainer>
  );
}

/**
 * The order is fixed: credits, the Premium plan, then one group for each number. Credits need only
 * a receipts list, but the plan needs its subscription too. An empty list is truthy, so such a
 * purchase still gets its group, whose table and dialog then say that there are no receipts.
 */
function Groups() {
  // The raw `virtualPhoneNumber` serves as the React key, so no two categories may share one; the
  // formatted number is only for display.
  const { userCredits, userOffer, categories } = useAppSelector(selectReceiptsData);
  return (
    <>
      {userCredits.receipts && (
        <ReceiptsGroup
          labelId="Settings.Receipts.GroupInfo.label_purchase"
          name={<FormattedMessage id="Settings.Receipts.GroupInfo.value_credits" />}
          receipts={userCredits.receipts}
        />
      )}
      {userOffer.subscription && userOffer.receipts && (
        <ReceiptsGroup
          labelId="Settings.Receipts.GroupInfo.label_plan"
          name={<FormattedMessage id="Settings.Receipts.GroupInfo.value_premium" />}
          subscription={userOffer.subscription}
          receipts={userOffer.receipts}
        />
      )}
      {categories.map(({ virtualPhoneNumber, subscription, receipts }) => (
        <ReceiptsGroup
          key={virtualPhoneNumber}
          labelId="Settings.Receipts.GroupInfo.label_number"
          name={formatPhoneNumber(virtualPhoneNumber)}
          subscription={subscription}
          receipts={receipts}
        />
      ))}
    </>
  );
}
