import { addPushedSilentVoicemail, addPushedVoicemail } from '../../messages/voicemails/operations.ts';
import { readVoicemail } from '../../messages/voicemails/readers.ts';
import { markVoicemailsListenedInStore, removeVoicemailsFromStore } from '../../messages/voicemails/state.ts';
import { readIds, readPayload } from './payloads.ts';

export const pubNubMessageHandlerPageVoicemailsNewVoicemail = (payload: unknown) =>
  addPushedVoicemail({ voicemail: readPayload(readVoicemail, payload) });
export const pubNubMessageHandlerPageVoicemailsSilentVoicemail = (payload: unknown) =>
  addPushedSilentVoicemail({ voicemail: readPayload(readVoicemail, payload) });
export const pubNubMessageHandlerPageVoicemailsDeleteVoicemail = (payload: unknown) =>
  removeVoicemailsFromStore(readIds(payload));
export const pubNubMessageHandlerPageVoicemailsReadVoicemail = (payload: unknown) =>
  markVoicemailsListenedInStore(readIds(payload));
