import { sentryService } from '#services/sentry/sentryService.ts';
import { isDefaultDevice } from './audioDevices.ts';

/*
 * The ringtone and the ringback play through one audio context, which runs only while one of them sounds. Moving the
 * context to another speaker takes them along without a break.
 */

type Route = { sourceNode: MediaStreamAudioSourceNode; followElement: () => void };

/** Those that have not been stopped. */
export const loopingAudioElements = new Set<HTMLAudioElement>();

const routes = new WeakMap<HTMLAudioElement, Route>();
let sharedAudioContext: AudioContext | undefined;

export const logRoutingFailure = (error: unknown) =>
  sentryService.log({
    level: 'warn',
    message: 'audioPlayback: setSinkId on looping audio element failed',
    data: { error: String(error) },
  });

export const isRoutedThroughContext = (element: HTMLAudioElement) => routes.has(element);

/** Where sounds may not start by themselves, the context resumes only after the user's first click. */
export async function syncAudioContextState(): Promise<void> {
  if (!sharedAudioContext) return;
  await (loopingAudioElements.size > 0 ? sharedAudioContext.resume() : sharedAudioContext.suspend());
}

export function unrouteAudioElement(element: HTMLAudioElement): void {
  const route = routes.get(element);
  if (!route) return;
  routes.delete(element);
  route.sourceNode.disconnect();
  element.removeEventListener('play', route.followElement);
  element.removeEventListener('pause', route.followElement);
  element.muted = false;
}

/**
 * A context stops for good when its speaker is unplugged. Its sounds then play directly until they are routed again.
 */
function createSharedAudioContext(): AudioContext {
  const audioContext = new AudioContext();
  audioContext.addEventListener('error', () => {
    if (sharedAudioContext === audioContext) sharedAudioContext = undefined;
    loopingAudioElements.forEach(unrouteAudioElement);
    void audioContext.close();
  });
  return audioContext;
}

/** An element's sound cannot be captured before its metadata has loaded. */
async function waitForMetadata(element: HTMLAudioElement): Promise<void> {
  if (element.readyState >= HTMLMediaElement.HAVE_METADATA) return;
  await new Promise((resolve) => element.addEventListener('loadedmetadata', resolve, { once: true }));
}

function connect(element: HTMLAudioElement, stream: MediaStream, audioContext: AudioContext): void {
  const sourceNode = audioContext.createMediaStreamSource(stream);
  const followElement = () => {
    if (element.paused) sourceNode.disconnect();
    else sourceNode.connect(audioContext.destination);
  };
  followElement();
  element.addEventListener('play', followElement);
  element.addEventListener('pause', followElement);
  routes.set(element, { sourceNode, followElement });
}

/** Returns false if the element must play directly, without the context. */
export async function routeThroughContext(element: HTMLAudioElement, sinkId: string): Promise<boolean> {
  if (!('captureStream' in element)) return false;
  try {
    await waitForMetadata(element);
    sharedAudioContext ??= createSharedAudioContext();
    const audioContext = sharedAudioContext;
    // The speaker is set first: the context cannot resume on one that was unplugged since the last call.
    await audioContext.setSinkId?.(isDefaultDevice({ deviceId: sinkId }) ? '' : sinkId);
    await syncAudioContextState();
    // Either may have been stopped meanwhile.
    if (!loopingAudioElements.has(element)) return true;
    if (audioContext.state !== 'running') return false;
    if (!routes.has(element)) connect(element, element.captureStream(), audioContext);
    element.muted = true;
    return true;
  } catch (error) {
    logRoutingFailure(error);
    return false;
  }
}
