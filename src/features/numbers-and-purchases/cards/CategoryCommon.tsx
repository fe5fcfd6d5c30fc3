/*
 * Draws one number either as a minimized card or as a full one with hints above a collapsible
 * block of options. The KYB check comes first: a blocked number takes the expired colour, shows a
 * badge in place of the main switch, gains an explanation and loses its options. The time zone
 * comparison is made once here and handed to both the next-switch line and the info list, so the
 * two agree. Changes are dispatched to the store, and the card shows them when they come back in
 * category.
 */
import { memo } from 'react';
import { useIntl } from 'react-intl';
import { isCategorySmsUnsupported } from '#core/categories/availability.ts';
import { toggleCategoryStatus } from '#core/categories/operations.ts';
import { isScheduleTimezoneDifferent } from '#core/categories/scheduleTimezone.ts';
import { selectDisabledCategoryColor, selectExpiredCategoryColor } from '#core/categories/selectors.ts';
import { type Category, PlanStatus } from '#core/categories/types.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { AnnouncementType } from '#core/user/announcementsApi.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Switch } from '#ui/switch/Switch.tsx';
import { useHasAnnouncement } from '../scheduling/useHasAnnouncement.ts';
import { useOwnTimeZone } from '../scheduling/useOwnTimeZone.ts';
import { CategoryKybBadge } from './CategoryBadge.tsx';
import { CategoryCard } from './CategoryCard.tsx';
import { CategoryCommonColors } from './CategoryCommonColors.tsx';
import { CategoryCommonInfoList } from './CategoryCommonInfoList.tsx';
import { CategoryCommonInfoListItem, CategorySubscriptionEndInfo } from './CategoryCommonInfoListItem.tsx';
import { CategoryCommonOptions } from './CategoryCommonOptions.tsx';
import { CategoryCommonScheduling } from './CategoryCommonScheduling.tsx';
import { CategoryCommonSchedulingNext } from './CategoryCommonSchedulingNext.tsx';
import { CategoryMinimized } from './CategoryMinimized.tsx';
import { CategoryNumberSettingsButton } from './CategoryNumberSettingsButton.tsx';
import { CategorySwitches } from './CategorySwitches.tsx';
import { useIsCategoryKybBlocked } from './useIsCategoryKybBlocked.ts';

type Props = { category: Category; isMinimized: boolean; isGreetingsForwardList?: boolean };

/** The card of a number that has not expired. The window's listener tells the user of a change that failed. */
export const CategoryCommon = memo(function CategoryCommon({ category, isMinimized, isGreetingsForwardList }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { isUserB2C } = useUserCapabilities();
  const isKybBlocked = useIsCategoryKybBlocked(category);
  const expiredColor = useAppSelector(selectExpiredCategoryColor);
  const passiveColor = useAppSelector(selectDisabledCategoryColor);
  const hasPromotion = useHasAnnouncement(AnnouncementType.CATEGORY_SCHEDULING_PROMO);
  const timeZone = useOwnTimeZone();

  const { id: categoryId, name, active, scheduling } = category;
  const { planStatus, expirationDate, b2bTrial } = category.virtualPhoneNumber;
  // Replaces the number's own colour in the minimized card too, so a blocked number looks the same
  // in both forms.
  const color = isKybBlocked ? expiredColor : category.color;
  // This return has to stay below the hooks: isMinimized can change between renders, and React
  // needs the same hooks in the same order each time.
  if (isMinimized) return <CategoryMinimized categoryName={name} categoryColor={color} isActive={active} />;

  const isTimezoneDifferent = isScheduleTimezoneDifferent(scheduling, timeZone);
  // The promotion opens only when the number is switched off and the announcement is there. It
  // does not wait for the request, whose result is not looked at here.
  const switchNumber = (switchTo: boolean) => {
    void dispatch(toggleCategoryStatus({ categoryId, switchTo }));
    if (!switchTo && hasPromotion) void showModal(ModalId.CATEGORY_SCHEDULING_PROMO, { categoryId });
  };
  // checked follows the stored state and not the click, so the switch moves when active changes in
  // the store.
  const mainSwitch = (
    <Switch
      role="switch"
      aria-label={formatMessage({ id: 'Categories.Labels.number' }, { name })}
      data-testid={testIds.categorySwitchRoot}
      colorScheme="translucent"
      checked={active}
      onChange={(event) => switchNumber(event.target.checked)}
    />
  );

  // An active number has the same panel and card colour, so no stripe is visible. Switched off,
  // the panel turns to the passive colour and a stripe of the number's colour remains. A blocked
  // number is in the expired colour throughout, whether active or not. During a B2B trial messages
  // count as off even if messageEnabled is true, so the info list can show its line about
  // messages.
  return (
    <CategoryCard
      category={category}
      color={color}
      panelColor={active || isKybBlocked ? color : passiveColor}
      isNameEditable
      status={isKybBlocked ? <CategoryKybBadge /> : mainSwitch}
    >
      {isKybBlocked && <CategoryCommonInfoListItem text={formatMessage({ id: 'KybValidation.category_info_text' })} />}
      {planStatus === PlanStatus.SUBSCRIPTION_CANCELLED && expirationDate && (
        <CategorySubscriptionEndInfo expirationDate={expirationDate} />
      )}
      <CategoryCommonSchedulingNext category={category} isTimezoneDifferent={isTimezoneDifferent} />
      <CategoryCommonInfoList
        callEnabled={category.callEnabled}
        messageEnabled={category.messageEnabled && !b2bTrial}
        voicemailEnabled={category.voicemailEnabled}
        isPrivate={category.isPrivate}
        isLandlineNumber={isCategorySmsUnsupported(category)}
        isScheduleTimezoneDifferent={isTimezoneDifferent}
        isInGreetingsForwardList={isGreetingsForwardList}
      />
      {!isKybBlocked && (
        <CategoryCommonOptions>
          <CategorySwitches category={category} />
          <CategoryCommonScheduling category={category} />
          <CategoryCommonColors category={category} />
          {isUserB2C && <CategoryNumberSettingsButton />}
        </CategoryCommonOptions>
      )}
    </CategoryCard>
  );
});
