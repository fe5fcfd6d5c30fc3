import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer } from '../../http/readAnswer.ts';
import { readVoicemailsPage } from './readers.ts';
import type { VoicemailsPage } from './types.ts';

const VOICEMAILS_PAGE_SIZE = 50;

type VoicemailsPageRequest = { offset?: string; limit?: number; inclCounter?: boolean; onlyNotListened?: boolean };

export const voicemailsService = {
  fetchVoicemails({
    offset,
    limit = VOICEMAILS_PAGE_SIZE,
    inclCounter = true,
    onlyNotListened = false,
  }: VoicemailsPageRequest = {}): Promise<VoicemailsPage> {
    const query = { offset, limit, inclCounter, onlyNotListened };
    return readAnswer(readVoicemailsPage, mobileApiClient.get('/v2/get-voicemails', query));
  },

  markVoicemailsAsListened: (ids: string[]) => mobileApiClient.post('/mark-voicemails-as-listened', { ids }),

  deleteVoicemail: (voicemailId: string) => mobileApiClient.post('/delete-voicemail', { voicemailId }),
};
