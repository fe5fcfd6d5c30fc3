import { MediaPipelineProvider } from '#calling/audio/MediaPipelineProvider.tsx';
import { useIncomingCallRingtone } from '#calling/audio/useIncomingCallRingtone.ts';
import { useOutgoingCallRingback } from '#calling/audio/useOutgoingCallRingback.ts';
import { useMicrophonePermissionWatcher } from '#calling/permissions/useMicrophonePermissionWatcher.ts';
import { usePlayAudioPermissionCheck } from '#calling/permissions/usePlayAudioPermissionCheck.ts';
import { useSip } from '#calling/useSip.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import { CallOriginator, type SipCall } from '#core/sip/types.ts';
import { useCallEstablishedEvent } from '#core/sip/useCallEstablishedEvent.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/** Lets calls ring and sound for as long as it is on the page. */
export default function LiveCalls() {
  useMicrophonePermissionWatcher();
  usePlayAudioPermissionCheck();
  return (
    <MediaPipelineProvider>
      <Calls />
    </MediaPipelineProvider>
  );
}

function Calls() {
  useSip();
  useIncomingCallRingtone();
  const { dataSIPCallsByVisibility: calls } = useAppSelector(selectVisibleCalls);
  return calls.map((call) => <CallSounds key={`${call.ids.transaction}${call.metaData?.transferType}`} call={call} />);
}

function CallSounds({ call }: { call: SipCall }) {
  useCallEstablishedEvent({ call });
  useOutgoingCallRingback({
    isCallLocal: call.originator === CallOriginator.LOCAL,
    statusWebRTC: call.statuses.webRTC,
    timestampCallRang: call.timestamps.callRang,
    transferType: call.metaData?.transferType,
  });
  return null;
}
