import { useEffect } from 'react';
import { isAudioWorkletSupported } from '#core/interface/browser.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { AnnouncementType, useGetUserAnnouncementsQuery } from '#core/user/announcementsApi.ts';

/** Tells the user once of what is new in the program. */
export function useUserAnnouncementsPrompt(): void {
  const { data } = useGetUserAnnouncementsQuery(undefined, { skip: !isLoggedIn() });
  const announcements = data?.announcements;
  useEffect(() => {
    if (announcements?.includes(AnnouncementType.NOISE_CANCELLATION) && isAudioWorkletSupported()) {
      void showModal(ModalId.USER_ANNOUNCEMENTS, {});
    }
  }, [announcements]);
}
