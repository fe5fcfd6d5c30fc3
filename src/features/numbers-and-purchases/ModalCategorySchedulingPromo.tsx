/*
 * Fills the shared offer dialog with the promotional texts and opens scheduling for the given
 * category on confirming. The opener supplies the category, so no choice from the store is needed
 * here.
 */
import type { ModalProps } from '#core/modals/modalIds.ts';
import { testIds } from '#core/testIds.ts';
import { AnnouncementType } from '#core/user/announcementsApi.ts';
import { SchedulingOffer } from './scheduling/SchedulingOffer.tsx';
import { ConsumerSchedulingDrawing } from './scheduling/schedulingIllustration.tsx';
import { useMarkAnnouncementSeen } from './scheduling/useMarkAnnouncementSeen.ts';
import { useOpenCategoryScheduling } from './scheduling/useOpenCategoryScheduling.ts';

/** Suggests a schedule, once, to a user who has just switched a number off by hand. */
export default function ModalCategorySchedulingPromo({ categoryId }: ModalProps['CATEGORY_SCHEDULING_PROMO']) {
  const openScheduling = useOpenCategoryScheduling();
  // Has an announcement type of its own, apart from the general scheduling announcement, so seeing
  // one does not stand for seeing the other. It is called on rendering, whatever the user then
  // answers.
  useMarkAnnouncementSeen(AnnouncementType.CATEGORY_SCHEDULING_PROMO);

  return (
    <SchedulingOffer
      drawing={<ConsumerSchedulingDrawing />}
      titleId="Category.Scheduling.Modals.Promo.title"
      descriptionId="Category.Scheduling.Modals.Promo.description"
      confirm={{
        textId: 'Category.Scheduling.Modals.Promo.button_confirm',
        testId: testIds.categorySchedulingPromoTryNowButton,
      }}
      dismiss={{
        textId: 'Category.Scheduling.Modals.Promo.button_cancel',
        testId: testIds.categorySchedulingPromoDismissButton,
      }}
      onConfirm={() => openScheduling(categoryId)}
    />
  );
}
