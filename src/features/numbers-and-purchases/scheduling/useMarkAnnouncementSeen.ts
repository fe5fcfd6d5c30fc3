import { useEffect } from 'react';
import { handleApiError } from '#core/http/handleApiError.ts';
import { type AnnouncementType, useConfirmUserAnnouncementMutation } from '#core/user/announcementsApi.ts';
import { useHasAnnouncement } from './useHasAnnouncement.ts';

/** Tells the service once that the announcement is on screen, even if its dialog is covered and mounts again. */
export function useMarkAnnouncementSeen(announcement: AnnouncementType): void {
  const isUnseen = useHasAnnouncement(announcement);
  const [confirm] = useConfirmUserAnnouncementMutation();

  useEffect(() => {
    if (!isUnseen) return;
    confirm(announcement)
      .unwrap()
      .catch((error) => handleApiError({ error }));
  }, [announcement, confirm, isUnseen]);
}
