import { selectSipCalls } from '#core/sip/selectors.ts';
import type { SipCall } from '#core/sip/types.ts';
import type { AppThunk } from '#core/store/types.ts';
import { isMutedByUser } from './isMutedByUser.ts';
import { forgetUnpluggedMicrophone } from './preferredMicrophone.ts';
import type { FindSession, MediaPipelineManager } from './types.ts';

type Options = {
  findSession: FindSession;
  getConstraints: () => Promise<MediaStreamConstraints>;
  updateAudioSourceAndGetTrack: MediaPipelineManager['updateAudioSourceAndGetTrack'];
  /**
   * Whether no later switch has begun. A microphone that opens slowly must not replace one that was chosen after it.
   */
  isLatest: () => boolean;
};

const stopStream = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};

/** Switches the live calls to the microphone that is now preferred. A call for which this fails keeps its old one. */
export const switchMicrophone =
  ({ findSession, getConstraints, updateAudioSourceAndGetTrack, isLatest }: Options): AppThunk<Promise<void>> =>
  async (_dispatch, getState, { sentryService }) => {
    const findSender = (idWebRTC: string) =>
      findSession(idWebRTC)
        ?.connection?.getSenders()
        .find(({ track }) => track?.kind === 'audio');
    // A call has its microphone from the moment it is placed or being answered, well before it is active.
    const getLiveCalls = () => selectSipCalls(getState()).dataSIPCalls.filter(({ ids }) => findSender(ids.webRTC));

    const switchCall = async ({ ids }: SipCall, constraints: MediaStreamConstraints) => {
      const stream = await navigator.mediaDevices.getUserMedia(constraints);
      const call = getLiveCalls().find((liveCall) => liveCall.ids.webRTC === ids.webRTC);
      const sender = findSender(ids.webRTC);
      if (!call || !sender?.track || !isLatest()) {
        stopStream(stream);
        return;
      }

      const [newMediaStreamTrack] = stream.getAudioTracks();
      const newAudioTrack = updateAudioSourceAndGetTrack(ids.transaction, stream) ?? newMediaStreamTrack;
      if (!newAudioTrack) return;
      // The old track is also disabled on hold, and the held party must not hear the user's other call.
      newAudioTrack.enabled = sender.track.enabled && !isMutedByUser(call);
      sentryService.log({
        message: 'useWebRTCSessionsDeviceChangeHandler activeAndWaitingCallSessions.forEach -> replaceTrack',
        data: { newAudioTrack: newAudioTrack.label, newMediaStreamTrack: newMediaStreamTrack?.label },
      });
      await sender.replaceTrack(newAudioTrack);
    };

    await forgetUnpluggedMicrophone();
    if (!isLatest() || getLiveCalls().length === 0) return;
    const constraints = await getConstraints();
    await Promise.allSettled(getLiveCalls().map((call) => switchCall(call, constraints)));
  };
