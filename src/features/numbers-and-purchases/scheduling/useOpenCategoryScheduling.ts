import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';

/** Gives the function that opens a number's schedule editor, or the paywall for a private user without Premium. */
export function useOpenCategoryScheduling() {
  const { isUserB2C, isUserPremium } = useUserCapabilities();
  return (categoryId: string) => {
    if (isUserB2C && !isUserPremium) void showModal(ModalId.CATEGORY_SCHEDULING_PAYWALL, {});
    else void showModal(ModalId.CATEGORY_SCHEDULING_EDIT, { categoryId });
  };
}
