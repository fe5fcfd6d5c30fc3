import { MediaPipelineProvider } from '#calling/audio/MediaPipelineProvider.tsx';
import { useMicrophonePermissionWatcher } from '#calling/permissions/useMicrophonePermissionWatcher.ts';
import { usePlayAudioPermissionCheck } from '#calling/permissions/usePlayAudioPermissionCheck.ts';
import { SIP } from '#features/call-screen/SIP.tsx';

/** Lets calls ring, sound and be seen for as long as it is on the page. */
export default function LiveCalls() {
  useMicrophonePermissionWatcher();
  usePlayAudioPermissionCheck();
  return (
    <MediaPipelineProvider>
      <SIP />
    </MediaPipelineProvider>
  );
}
