import { selectSipCalls } from '#core/sip/selectors.ts';
import type { SipCall } from '#core/sip/types.ts';
import type { AppThunk } from '#core/store/types.ts';
import { cancelReopening, openMicrophone, reopenMicrophone } from './openMicrophone.ts';
import { forgetUnpluggedMicrophone } from './preferredMicrophone.ts';
import type { FindSession, MediaPipelineManager } from './types.ts';

type Options = {
  findSession: FindSession;
  getConstraints: () => Promise<MediaStreamConstraints>;
  mediaPipelines: Pick<MediaPipelineManager, 'getSourceStream' | 'updateAudioSourceAndGetTrack'>;
  /**
   * Whether no later switch has begun. A microphone that opens slowly must not replace one that was chosen after it.
   */
  isLatest: () => boolean;
};

const stopStream = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};

/** Another attempt could ask the user for the permission again. */
const isDenied = (outcome: PromiseSettledResult<void>) =>
  outcome.status === 'rejected' && outcome.reason instanceof DOMException && outcome.reason.name === 'NotAllowedError';

/**
 * Switches the live calls to the microphone that is now preferred. A call for which this fails keeps its old one. If that is
 * lost, this is tried again every second.
 */
export const switchMicrophone =
  ({ findSession, getConstraints, mediaPipelines, isLatest }: Options): AppThunk<Promise<void>> =>
  async (_dispatch, getState, { sentryService }) => {
    const findSender = (idWebRTC: string) =>
      findSession(idWebRTC)
        ?.connection?.getSenders()
        .find(({ track }) => track?.kind === 'audio');
    // A call has its microphone from the moment it is placed or being answered, well before it is active.
    const getLiveCalls = () => selectSipCalls(getState()).dataSIPCalls.filter(({ ids }) => findSender(ids.webRTC));

    const switchCall = async ({ ids }: SipCall, constraints: MediaStreamConstraints) => {
      const stream = await openMicrophone(constraints);
      const sender = findSender(ids.webRTC);
      const oldTrack = sender?.track;
      if (!oldTrack || !isLatest()) {
        stopStream(stream);
        return;
      }

      const [newMediaStreamTrack] = stream.getAudioTracks();
      const newAudioTrack = mediaPipelines.updateAudioSourceAndGetTrack(ids.transaction, stream) ?? newMediaStreamTrack;
      // The noise filter keeps its track.
      if (!newAudioTrack || newAudioTrack === oldTrack) return;
      // Until it is replaced, the old track is the one that the session disables when the user mutes or holds the call.
      newAudioTrack.enabled = false;
      sentryService.log({
        message: 'useWebRTCSessionsDeviceChangeHandler activeAndWaitingCallSessions.forEach -> replaceTrack',
        data: { newAudioTrack: newAudioTrack.label, newMediaStreamTrack: newMediaStreamTrack?.label },
      });
      await sender.replaceTrack(newAudioTrack);
      newAudioTrack.enabled = oldTrack.enabled;
    };

    const hasLostMicrophone = ({ ids }: SipCall) => mediaPipelines.getSourceStream(ids.transaction)?.active === false;

    cancelReopening();
    await forgetUnpluggedMicrophone();
    if (!isLatest() || getLiveCalls().length === 0) return;
    const constraints = await getConstraints();
    const outcomes = await Promise.allSettled(getLiveCalls().map((call) => switchCall(call, constraints)));
    if (isLatest() && getLiveCalls().some(hasLostMicrophone) && !outcomes.some(isDenied)) reopenMicrophone();
  };
