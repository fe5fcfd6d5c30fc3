import { useEffect, useRef } from 'react';
import { isAudioWorkletSupported } from '#core/interface/browser.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { AnnouncementType, useGetUserAnnouncementsQuery } from '#core/user/announcementsApi.ts';

/** Tells the user of what is new in the program. Each announcement opens at most once for each sign-in. */
export function useUserAnnouncementsPrompt(): void {
  const isSignedIn = isLoggedIn();
  const announcements = useGetUserAnnouncementsQuery(undefined, { skip: !isSignedIn }).currentData?.announcements;
  const opened = useRef(new Set<AnnouncementType>());

  useEffect(() => {
    if (!isSignedIn) opened.current.clear();
    const openOnce = (announcement: AnnouncementType, modalId: ModalId) => {
      if (!announcements?.includes(announcement) || opened.current.has(announcement)) return;
      opened.current.add(announcement);
      void showModal(modalId, {}, { comesByItself: 'whenFree' });
    };
    openOnce(AnnouncementType.CATEGORY_SCHEDULING, ModalId.CATEGORY_SCHEDULING_ANNOUNCEMENT);
    if (isAudioWorkletSupported()) openOnce(AnnouncementType.NOISE_CANCELLATION, ModalId.USER_ANNOUNCEMENTS);
  }, [announcements, isSignedIn]);
}
