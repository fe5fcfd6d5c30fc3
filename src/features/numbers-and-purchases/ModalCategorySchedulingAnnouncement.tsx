/*
 * Presents scheduling in the shared offer dialog, with a drawing that depends on whether the user
 * is a business or a private one. Confirming opens scheduling for the first visible category.
 */
import { selectVisibleCategories } from '#core/categories/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { AnnouncementType } from '#core/user/announcementsApi.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { SchedulingOffer } from './scheduling/SchedulingOffer.tsx';
import { BusinessSchedulingDrawing, ConsumerSchedulingDrawing } from './scheduling/schedulingIllustration.tsx';
import { useMarkAnnouncementSeen } from './scheduling/useMarkAnnouncementSeen.ts';
import { useOpenCategoryScheduling } from './scheduling/useOpenCategoryScheduling.ts';

/** Tells once that numbers can be scheduled, and offers to try it on the user's first number. */
export default function ModalCategorySchedulingAnnouncement() {
  const { isUserB2B } = useUserCapabilities();
  // Undefined when no category is visible. The guard in `onConfirm` then skips the opening, since
  // there is no id to open.
  const [firstCategory] = useAppSelector(selectVisibleCategories);
  const openScheduling = useOpenCategoryScheduling();
  // Called on rendering and not from a button, so it does not depend on whether the user confirms
  // or dismisses the offer.
  useMarkAnnouncementSeen(AnnouncementType.CATEGORY_SCHEDULING);

  return (
    <SchedulingOffer
      drawing={isUserB2B ? <BusinessSchedulingDrawing /> : <ConsumerSchedulingDrawing />}
      titleId="UserAnnouncements.CategoryScheduling.title"
      descriptionId="UserAnnouncements.CategoryScheduling.description"
      confirm={{
        textId: 'UserAnnouncements.CategoryScheduling.confirm_button',
        testId: testIds.categorySchedulingAnnouncementTryNowButton,
      }}
      dismiss={{
        textId: 'UserAnnouncements.CategoryScheduling.dismiss_button',
        testId: testIds.categorySchedulingAnnouncementDismissButton,
      }}
      onConfirm={() => firstCategory && openScheduling(firstCategory.id)}
    />
  );
}
