import { asId, asNumber, asText, asTime, listOf, recordOf, required, withDefault } from '../../readers.ts';
import type { Voicemail, VoicemailsPage } from './types.ts';

export const readVoicemail = recordOf<Voicemail>({
  id: required(asId),
  callingPartyPhone: withDefault(asText, ''),
  categoryId: withDefault(asText, ''),
  url: asText,
  audioLength: asNumber,
  created: withDefault(asTime, ''),
  listened: asText,
});

export const readVoicemailsPage = recordOf<VoicemailsPage>({
  data: withDefault(listOf(readVoicemail), []),
  totalCount: asNumber,
});
