import { MediaPipelineProvider } from '#calling/audio/MediaPipelineProvider.tsx';
import { SIP } from '#features/call-screen/SIP.tsx';

/** Lets calls ring, sound and be seen for as long as it is on the page. */
export default function LiveCalls() {
  return (
    <MediaPipelineProvider>
      <SIP />
    </MediaPipelineProvider>
  );
}
