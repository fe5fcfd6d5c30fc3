/**
 * Keeps in the store what is known of the permissions for the microphone and for playing sounds.
 * The setters build actions, and the reducer puts the new value in place of the old one. Nothing
 * here asks the browser, so the state is as current as the last action.
 */
export const PlayAudioPermissionStatus = { IDLE: 'IDLE', PROMPT: 'PROMPT', DISMISSED: 'DISMISSED' } as const;
export type PlayAudioPermissionStatus = (typeof PlayAudioPermissionStatus)[keyof typeof PlayAudioPermissionStatus];

/** What found out that the page may not play sounds yet: the probe at the start, or a ringtone. */
export const PlayAudioPromptSource = { MANUAL_CHECK: 'MANUAL_CHECK', INCOMING_CALL: 'INCOMING_CALL' } as const;
export type PlayAudioPromptSource = (typeof PlayAudioPromptSource)[keyof typeof PlayAudioPromptSource];

export type PlayAudioPermission = { status: PlayAudioPermissionStatus; source?: PlayAudioPromptSource };

export type BrowserPermissionsState = {
  microphone: PermissionState;
  playAudio: PlayAudioPermission;
};

export type BrowserPermissionsAction =
  | { type: 'BROWSER_PERMISSIONS_SET_MICROPHONE_PERMISSION'; permissionState: PermissionState }
  | { type: 'BROWSER_PERMISSIONS_SET_PLAY_AUDIO_PERMISSION'; permissionState: PlayAudioPermission };

export const setMicrophonePermission = (permissionState: PermissionState): BrowserPermissionsAction => ({
  type: 'BROWSER_PERMISSIONS_SET_MICROPHONE_PERMISSION',
  permissionState,
});
/**
 * Replaces the whole record: a source that is left out here is gone afterwards, not kept from
 * before.
 */
export const setPlayAudioPermission = (permissionState: PlayAudioPermission): BrowserPermissionsAction => ({
  type: 'BROWSER_PERMISSIONS_SET_PLAY_AUDIO_PERMISSION',
  permissionState,
});

/**
 * The microphone starts at 'prompt', the one value that declineMicrophone changes to 'denied'.
 */
const initialState: BrowserPermissionsState = {
  microphone: 'prompt',
  playAudio: { status: PlayAudioPermissionStatus.IDLE },
};

export function browserPermissionsReducer(
  state = initialState,
  action: BrowserPermissionsAction,
): BrowserPermissionsState {
  switch (action.type) {
    case 'BROWSER_PERMISSIONS_SET_MICROPHONE_PERMISSION':
      return { ...state, microphone: action.permissionState };
    case 'BROWSER_PERMISSIONS_SET_PLAY_AUDIO_PERMISSION':
      return { ...state, playAudio: action.permissionState };
    // Returning the same object tells subscribers that nothing has changed.
    default:
      return state;
  }
}
