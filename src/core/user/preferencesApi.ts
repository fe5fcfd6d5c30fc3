import { api } from '../http/api.ts';
import { changeOptimistically } from '../http/changeOptimistically.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { oneOf, recordOf } from '../readers.ts';

/** How the media of calls finds its way through the network. */
export const IceMode = {
  DEFAULT: 'DEFAULT',
  TURN_UDP: 'TURN_UDP',
  TURN_TCP: 'TURN_TCP',
  TURN_TLS: 'TURN_TLS',
} as const;
export type IceMode = (typeof IceMode)[keyof typeof IceMode];

export const UserPreferenceKey = { ICE_MODE: 'ICE_MODE' } as const;
export type UserPreferenceKey = (typeof UserPreferenceKey)[keyof typeof UserPreferenceKey];

/** The preferences that the service keeps for all devices of the user. */
export type StoredPreferences = { iceMode?: IceMode };

/** The service reads a preference under one name and gives it back under another. */
const STORED_NAMES: Record<UserPreferenceKey, keyof StoredPreferences> = { ICE_MODE: 'iceMode' };

export const preferencesApi = api.injectEndpoints({
  endpoints: (build) => ({
    getPreferences: build.query<StoredPreferences, void>({
      query: () => ({ url: 'mobile/user/preference/get', method: 'POST', data: {} }),
      responseSchema: schemaOf(recordOf<StoredPreferences>({ iceMode: oneOf(IceMode) })),
      providesTags: ['UserPreferences'],
    }),

    /** The new value shows at once; when the service refuses it, the old one comes back, with a toast. */
    updatePreference: build.mutation<unknown, { key: UserPreferenceKey; value: IceMode }>({
      query: ({ key, value }) => ({
        url: 'mobile/user-preferences/update',
        method: 'POST',
        data: { preferences: { [key]: value } },
      }),
      async onQueryStarted({ key, value }, lifecycle) {
        await changeOptimistically(
          {
            select: preferencesApi.endpoints.getPreferences.select(),
            write: (preferences, options) =>
              preferencesApi.util.upsertQueryEntries(
                [{ endpointName: 'getPreferences', arg: undefined, value: preferences }],
                options,
              ),
            tag: 'UserPreferences',
          },
          (preferences) => {
            preferences[STORED_NAMES[key]] = value;
          },
          lifecycle,
        );
      },
    }),
  }),
});

export const { useGetPreferencesQuery, useUpdatePreferenceMutation } = preferencesApi;
