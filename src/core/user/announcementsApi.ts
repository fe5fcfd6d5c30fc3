import { api } from '../http/api.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { listOf, oneOf, recordOf } from '../readers.ts';

/** What a user is told once. */
export const AnnouncementType = {
  NOISE_CANCELLATION: 'ANNOUNCEMENT_NOISE_CANCELLATION',
  CATEGORY_SCHEDULING: 'ANNOUNCEMENT_CATEGORY_SCHEDULING',
  CATEGORY_SCHEDULING_PROMO: 'ANNOUNCEMENT_CATEGORY_SCHEDULING_PROMO',
} as const;
export type AnnouncementType = (typeof AnnouncementType)[keyof typeof AnnouncementType];

type Announcements = { announcements?: AnnouncementType[] };

const readAnnouncements = recordOf<Announcements>({ announcements: listOf(oneOf(AnnouncementType)) });

export const announcementsApi = api.injectEndpoints({
  endpoints: (build) => ({
    /** Those that the user has not confirmed yet. */
    getUserAnnouncements: build.query<Announcements, void>({
      query: () => ({ url: 'mobile/get-user-announcements', method: 'GET' }),
      responseSchema: schemaOf(readAnnouncements),
    }),

    /** Once seen, an announcement does not come back in this session, even when the service could not note it. */
    confirmUserAnnouncement: build.mutation<unknown, AnnouncementType>({
      query: (announcement) => ({
        url: 'mobile/confirm-user-announcement',
        method: 'POST',
        data: { announcement },
      }),
      onQueryStarted(confirmed, { dispatch }) {
        dispatch(
          announcementsApi.util.updateQueryData('getUserAnnouncements', undefined, (answer) => {
            answer.announcements = answer.announcements?.filter((announcement) => announcement !== confirmed);
          }),
        );
      },
    }),
  }),
});

export const { useGetUserAnnouncementsQuery, useConfirmUserAnnouncementMutation } = announcementsApi;
