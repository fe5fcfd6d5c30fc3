import { openMicrophone, reopenMicrophone } from './audio/openMicrophone.ts';
import type { CallingContext } from './callingContext.ts';

/** What a call sends. It belongs to the call's pipeline, also when this fails halfway. */
export async function captureMicrophone(
  { getConstraints, mediaPipelines }: Pick<CallingContext, 'getConstraints' | 'mediaPipelines'>,
  transactionId: string,
) {
  const mediaConstraints = await getConstraints();
  const capturedStream = await openMicrophone(mediaConstraints);
  const processedStream = await mediaPipelines.createMediaPipeline(transactionId, capturedStream);
  // While the noise filter was loading, the call could not take in another microphone yet.
  if (!capturedStream.active) reopenMicrophone();
  return { mediaConstraints, mediaStream: processedStream ?? capturedStream };
}
