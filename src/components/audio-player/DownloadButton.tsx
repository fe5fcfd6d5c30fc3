/*
 * Renders the button that hands a call recording to the browser for saving and tells the user in a
 * toast how it went. The file name is built on each render from the date and the length.
 */
import { useIntl } from 'react-intl';
import { IconButton } from '#ui/button/IconButton.tsx';
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { glyphs } from '../icon/glyphs.ts';
import { saveFile } from '../saveFile.ts';
import styles from './DownloadButton.module.css';

type Props = { source?: string; audioDate?: string; audioLength: number; isDisabled: boolean };

/**
 * Saves the recording as `CallRecording-2025-02-03_93s.mp3`. The date is taken as the service wrote it, not in the
 * local time zone.
 */
export function DownloadButton({ source, audioDate, audioLength, isDisabled }: Props) {
  const { formatMessage } = useIntl();
  // `2025-02-03T10:15:00Z` gives `-2025-02-03`. Without a date the part is left out and the file
  // is called `CallRecording_93s.mp3`.
  const day = audioDate ? `-${audioDate.split('T')[0]}` : '';

  const download = () => {
    // `isDisabled` comes from the parent independently of `source`, so a click can arrive while
    // there is nothing to save.
    if (!source) return;
    try {
      saveFile(source, `CallRecording${day}_${audioLength}s.mp3`);
      showSuccessToast({ message: formatMessage({ id: 'Features.CallTranscription.download_successful' }) });
    } catch {
      showErrorToast({ message: formatMessage({ id: 'Errors.oops' }) });
    }
  };

  return (
    <IconButton
      colorScheme="black"
      className={styles.button}
      disabled={isDisabled}
      aria-label={formatMessage({ id: 'Components.AudioPlayer.download' })}
      onClick={download}
    >
      <glyphs.DOWNLOAD />
    </IconButton>
  );
}
