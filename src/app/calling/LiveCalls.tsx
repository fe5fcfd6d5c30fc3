import { MediaPipelineProvider } from '#calling/audio/MediaPipelineProvider.tsx';
import { CallScreenPartsContext } from '#features/call-screen/CallScreenParts.ts';
import { SIP } from '#features/call-screen/SIP.tsx';
import { SALES_TOOLS_CALL_PARTS } from '#features/sales-tools/callScreenParts.ts';
import { PowerDialerOrchestrator } from '#features/sales-tools/PowerDialerOrchestrator.tsx';

/** Lets calls ring, sound and be seen for as long as it is on the page. */
export default function LiveCalls() {
  return (
    <MediaPipelineProvider>
      <CallScreenPartsContext value={SALES_TOOLS_CALL_PARTS}>
        <SIP />
      </CallScreenPartsContext>
      <PowerDialerOrchestrator />
    </MediaPipelineProvider>
  );
}
