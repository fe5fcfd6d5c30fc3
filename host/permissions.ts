import { session, systemPreferences } from 'electron';
import { isOwnAddress } from './ownAddress.ts';

const GRANTED_PERMISSIONS = ['media', 'mediaKeySystem', 'notifications', 'clipboard-read', 'clipboard-sanitized-write'];

/** Linux has no switch for the microphone. */
function hasMicrophoneAccess(): boolean {
  if (process.platform !== 'darwin' && process.platform !== 'win32') return true;
  return !['denied', 'restricted'].includes(systemPreferences.getMediaAccessStatus('microphone'));
}

/** On macOS the system's own question comes with the first request. */
async function requestMicrophoneAccess(): Promise<boolean> {
  const isUndecided =
    process.platform === 'darwin' && systemPreferences.getMediaAccessStatus('microphone') === 'not-determined';
  return isUndecided ? systemPreferences.askForMediaAccess('microphone') : hasMicrophoneAccess();
}

const isAllowed = (permission: string, address: string) =>
  isOwnAddress(address) && GRANTED_PERMISSIONS.includes(permission);

/** Decides what the program's page may use. Foreign frames in it get nothing. */
export function installPermissionHandlers(): void {
  session.defaultSession.setPermissionRequestHandler((_page, permission, answer, details) => {
    if (!isAllowed(permission, details.requestingUrl)) return answer(false);
    const wantsAudio = permission === 'media' && 'mediaTypes' in details && details.mediaTypes?.includes('audio');
    if (!wantsAudio) return answer(true);
    requestMicrophoneAccess().then(answer, () => answer(false));
  });
  session.defaultSession.setPermissionCheckHandler((_page, permission, origin, { mediaType, requestingUrl }) => {
    // Some checks come with the origin alone.
    if (!isAllowed(permission, requestingUrl || origin)) return false;
    return permission === 'media' && mediaType === 'audio' ? hasMicrophoneAccess() : true;
  });
}
