/*
 * Reads from the store what browserPermissionsReducer keeps about microphone and sound.
 */
import type { RootState } from '../../store/rootReducer.ts';

export const selectMicrophonePermission = (state: RootState) => state.browserPermissions.microphone;
export const selectPlayAudioPermission = (state: RootState) => state.browserPermissions.playAudio;
