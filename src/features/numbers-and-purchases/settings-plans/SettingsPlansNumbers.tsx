/*
 * Shows the section of the settings page with a card for each visible number. It requests the
 * statistics of these numbers on mount and again whenever the list changes, and the cards read the
 * results from the store themselves. While the categories load, a single skeleton stands in for
 * the list. Leaving the page resets the request status, so the next visit does not begin with an
 * old outcome.
 */
import { useEffect } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { ButtonDashboard, ButtonDashboardVariant } from '#components/buttons/ButtonDashboard.tsx';
import { glyphs } from '#components/icon/glyphs.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { PageSettingsRetryWarning } from '#components/page-settings/PageSettingsRetryWarning.tsx';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import {
  selectCategoriesIsLoading,
  selectFetchCategoriesStatisticsStatus,
  selectVisibleCategoriesByExpiry,
} from '#core/categories/selectors.ts';
import { setFetchStatisticsStatus } from '#core/categories/state.ts';
import { loadCategoriesStatistics } from '#core/categories/statistics.ts';
import { CATEGORY_CONSTANTS } from '#core/constants/limits.ts';
import { SettingsPlansAnchor } from '#core/constants/routes.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Button } from '#ui/button/Button.tsx';
import { openNumberShop } from '../plans/openNumberShop.ts';
import styles from './SettingsPlansNumbers.module.css';
import { SettingsPlansNumbersCard } from './SettingsPlansNumbersCard.tsx';

export function SettingsPlansNumbers() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { isUserB2C } = useUserCapabilities();
  const categories = useAppSelector(selectVisibleCategoriesByExpiry);
  const isLoading = useAppSelector(selectCategoriesIsLoading);
  const hasFailed = useAppSelector(selectFetchCategoriesStatisticsStatus) === RequestStatus.FAILED;
  // With no numbers the button is left out, because the empty state below has its own call to
  // action. It also disappears once the maximum is reached: at one number below the limit it
  // shows, at the limit it does not.
  const canGetMore =
    isUserB2C && categories.length > 0 && categories.length < CATEGORY_CONSTANTS.MAX_POSSIBLE_CATEGORIES;

  // Must use the same anchor as dataHashId on the container, as that is how the section is matched
  // to the hash.
  useScrollToHashSection(SettingsPlansAnchor.USER_NUMBERS);
  // Runs for each new array, even one with equal contents. The selector therefore has to return
  // the same array while nothing changed, or the store updates of this request would start it
  // again.
  useEffect(() => {
    void dispatch(loadCategoriesStatistics(categories));
  }, [dispatch, categories]);
  // The effect does nothing on mount and returns the reset as its cleanup. The rows of the cards
  // treat IDLE as loading, so a return to the page starts with skeletons instead of a leftover
  // failure.
  useEffect(() => () => void dispatch(setFetchStatisticsStatus(RequestStatus.IDLE)), [dispatch]);

  // A failed statistics request adds a warning above the cards but keeps them, since names and
  // numbers come from the categories. Retrying sends the same list that the effect uses.
  return (
    <PageSettingsSectionContainer dataHashId={SettingsPlansAnchor.USER_NUMBERS} className={styles.section}>
      <div className={styles.titleRow}>
        <PageSettingsTitle>
          <FormattedMessage id="Pages.Settings.Plans.Numbers.title" />
        </PageSettingsTitle>
        {canGetMore && (
          <ButtonDashboard
            variant={ButtonDashboardVariant.OUTLINED}
            text={formatMessage({ id: 'Pages.Settings.Plans.Numbers.get_number_button_text' })}
            onClick={openNumberShop}
          />
        )}
      </div>
      {isLoading ? (
        <LoadingSkeleton className={styles.skeleton} />
      ) : (
        <>
          {hasFailed && (
            <PageSettingsRetryWarning onClickRetry={() => dispatch(loadCategoriesStatistics(categories))} />
          )}
          {categories.length === 0 && <SettingsPlansNumbersNoNumbers isUserB2C={isUserB2C} />}
          <div className={styles.cards}>
            {categories.map((category) => (
              <SettingsPlansNumbersCard key={category.id} category={category} />
            ))}
          </div>
        </>
      )}
    </PageSettingsSectionContainer>
  );
}

/**
 * Only B2C users get the button that opens the number shop; others see a different text and no
 * button.
 */
const SettingsPlansNumbersNoNumbers = ({ isUserB2C }: { isUserB2C: boolean }) => (
  <div className={styles.noNumbers}>
    <FormattedMessage id={`Pages.Settings.Plans.Numbers.${isUserB2C ? 'no_numbers_text' : 'no_numbers_text_b2b'}`} />
    {isUserB2C && (
      <Button colorScheme="brand-b2c" iconLeft={<glyphs.GLOBE />} onClick={openNumberShop}>
        <FormattedMessage id="Pages.Settings.Plans.Numbers.no_numbers_cta" />
      </Button>
    )}
  </div>
);
