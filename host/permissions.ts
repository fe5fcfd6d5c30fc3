import { session, systemPreferences } from 'electron';

const GRANTED_PERMISSIONS = ['media', 'mediaKeySystem', 'notifications', 'clipboard-read', 'clipboard-sanitized-write'];

/** Linux has no switch for the microphone. */
export function hasMicrophoneAccess(): boolean {
  if (process.platform !== 'darwin' && process.platform !== 'win32') return true;
  return !['denied', 'restricted'].includes(systemPreferences.getMediaAccessStatus('microphone'));
}

/** On macOS the system's own question comes with the first request. */
async function requestMicrophoneAccess(): Promise<boolean> {
  const isUndecided =
    process.platform === 'darwin' && systemPreferences.getMediaAccessStatus('microphone') === 'not-determined';
  return isUndecided ? systemPreferences.askForMediaAccess('microphone') : hasMicrophoneAccess();
}

/** Decides for every window what its page may use. */
export function installPermissionHandlers(): void {
  session.defaultSession.setPermissionRequestHandler((_page, permission, answer, details) => {
    const wantsAudio = permission === 'media' && 'mediaTypes' in details && details.mediaTypes?.includes('audio');
    if (!wantsAudio) {
      answer(GRANTED_PERMISSIONS.includes(permission));
      return;
    }
    requestMicrophoneAccess().then(answer, () => answer(false));
  });
  session.defaultSession.setPermissionCheckHandler((_page, permission, _origin, { mediaType }) =>
    permission === 'media' && mediaType === 'audio' ? hasMicrophoneAccess() : GRANTED_PERMISSIONS.includes(permission),
  );
}
