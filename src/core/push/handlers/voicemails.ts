import { addPushedSilentVoicemail, addPushedVoicemail } from '../../messages/voicemails/operations.ts';
import { markVoicemailsListenedInStore, removeVoicemailsFromStore } from '../../messages/voicemails/state.ts';
import type { Voicemail } from '../../messages/voicemails/types.ts';
import { readIds, readRecord } from './payloads.ts';

export const pubNubMessageHandlerPageVoicemailsNewVoicemail = (payload: unknown) =>
  addPushedVoicemail({ voicemail: readRecord<Voicemail>(payload) });
export const pubNubMessageHandlerPageVoicemailsSilentVoicemail = (payload: unknown) =>
  addPushedSilentVoicemail({ voicemail: readRecord<Voicemail>(payload) });
export const pubNubMessageHandlerPageVoicemailsDeleteVoicemail = (payload: unknown) =>
  removeVoicemailsFromStore(readIds(payload));
export const pubNubMessageHandlerPageVoicemailsReadVoicemail = (payload: unknown) =>
  markVoicemailsListenedInStore(readIds(payload));
