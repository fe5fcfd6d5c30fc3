import lock from '@material-design-icons/svg/round/lock.svg?raw';
import { useIntl } from 'react-intl';
import { AudioPlayerCore } from '#components/audio-player/AudioPlayerCore.tsx';
import type { CallLog } from '#core/calls/types.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './CallRecording.module.css';

const LockGlyph = createGlyph(lock);

/** The player of a recorded call, for a business user. */
export function CallRecording({ callLog }: { callLog: CallLog }) {
  const { formatMessage } = useIntl();
  const { isUserB2B } = useUserCapabilities();
  const { link, duration, accessStatus } = callLog.callRecording;
  if (!isUserB2B || !link) return null;

  const isBlocked = accessStatus !== 'AVAILABLE';
  const blockedText = formatMessage({ id: 'CallLogs.blocked_call_recording' });
  return (
    <div className={styles.recording}>
      <AudioPlayerCore
        audioUrl={link}
        audioLength={duration ?? callLog.duration}
        audioDate={callLog.startedAt}
        isBlocked={isBlocked}
        srcRequiresToBeFetched
        canDownload
        downmixToMono
      />
      {isBlocked && (
        <Tooltip size="small" placement="left" width={150} content={blockedText} usePortal>
          {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the focus shows the tooltip. */}
          <span role="img" tabIndex={0} aria-label={blockedText} className={styles.lock}>
            <LockGlyph size="small" />
          </span>
        </Tooltip>
      )}
    </div>
  );
}
