import { openMicrophone } from './audio/openMicrophone.ts';
import type { CallingContext } from './callingContext.ts';

/** What a call sends. It belongs to the call's pipeline, also when this fails halfway. */
export async function captureMicrophone(
  { getConstraints, mediaPipelines }: Pick<CallingContext, 'getConstraints' | 'mediaPipelines'>,
  transactionId: string,
) {
  const mediaConstraints = await getConstraints();
  const capturedStream = await openMicrophone(mediaConstraints);
  const processedStream = await mediaPipelines.createMediaPipeline(transactionId, capturedStream);
  return { mediaConstraints, mediaStream: processedStream ?? capturedStream };
}
