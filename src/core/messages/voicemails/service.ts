import { mobileApiClient } from '../../http/clients.ts';
import type { Voicemail } from './types.ts';

const VOICEMAILS_PAGE_SIZE = 50;

type VoicemailsPageRequest = { offset?: string; limit?: number; inclCounter?: boolean; onlyNotListened?: boolean };
type VoicemailsPage = { data: Voicemail[]; totalCount?: number };

export const voicemailsService = {
  async fetchVoicemails({
    offset,
    limit = VOICEMAILS_PAGE_SIZE,
    inclCounter = true,
    onlyNotListened = false,
  }: VoicemailsPageRequest = {}): Promise<VoicemailsPage> {
    const query = { offset, limit, inclCounter, onlyNotListened };
    const { data = [], totalCount } = await mobileApiClient.get<Partial<VoicemailsPage>>('/v2/get-voicemails', query);
    return { data, totalCount };
  },

  markVoicemailsAsListened: (ids: string[]) => mobileApiClient.post('/mark-voicemails-as-listened', { ids }),

  deleteVoicemail: (voicemailId: string) => mobileApiClient.post('/delete-voicemail', { voicemailId }),
};
