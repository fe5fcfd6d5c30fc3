import { type AnnouncementType, useGetUserAnnouncementsQuery } from '#core/user/announcementsApi.ts';

/** Whether the user has yet to see this announcement. */
export const useHasAnnouncement = (announcement: AnnouncementType): boolean =>
  useGetUserAnnouncementsQuery().data?.announcements?.includes(announcement) ?? false;
