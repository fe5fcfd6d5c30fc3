/** What the page has opened and not closed. */
export type Resources = Record<
  'microphones' | 'audio contexts' | 'peer connections' | 'object addresses' | 'timers',
  number
>;

declare global {
  function countResources(): Resources;
}

/** Runs in the page before its scripts, and gives it `countResources`. */
export function watchResources(): void {
  const tracks = new Set<MediaStreamTrack>();
  const contexts = new Set<AudioContext>();
  const connections = new Set<RTCPeerConnection>();
  const addresses = new Set<string>();
  const timers = new Set<number | undefined>();

  const getUserMedia = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
  navigator.mediaDevices.getUserMedia = async (constraints) => {
    const stream = await getUserMedia(constraints);
    for (const track of stream.getTracks()) tracks.add(track);
    return stream;
  };

  const { createObjectURL, revokeObjectURL } = URL;
  URL.createObjectURL = (object) => {
    const address = createObjectURL(object);
    addresses.add(address);
    return address;
  };
  URL.revokeObjectURL = (address) => {
    addresses.delete(address);
    revokeObjectURL(address);
  };

  const { setTimeout, setInterval, clearTimeout } = window;
  const clearTimer = (id?: number) => {
    timers.delete(id);
    clearTimeout(id);
  };
  Object.assign(window, {
    setTimeout(run: (...values: unknown[]) => void, delayMs?: number, ...values: unknown[]) {
      const id = setTimeout(() => {
        timers.delete(id);
        run(...values);
      }, delayMs);
      timers.add(id);
      return id;
    },
    setInterval(...parameters: Parameters<Window['setInterval']>) {
      const id = setInterval(...parameters);
      timers.add(id);
      return id;
    },
    clearTimeout: clearTimer,
    clearInterval: clearTimer,
    AudioContext: class extends AudioContext {
      constructor(options?: AudioContextOptions) {
        super(options);
        contexts.add(this);
      }
    },
    RTCPeerConnection: class extends RTCPeerConnection {
      constructor(configuration?: RTCConfiguration) {
        super(configuration);
        connections.add(this);
      }
    },
  });

  /** It lets go of what is closed, which would otherwise count towards the heap. */
  function countOpen<Item>(items: Set<Item>, isClosed: (item: Item) => boolean): number {
    for (const item of items) if (isClosed(item)) items.delete(item);
    return items.size;
  }

  globalThis.countResources = () => ({
    microphones: countOpen(tracks, ({ readyState }) => readyState === 'ended'),
    'audio contexts': countOpen(contexts, ({ state }) => state === 'closed'),
    'peer connections': countOpen(connections, ({ signalingState }) => signalingState === 'closed'),
    'object addresses': addresses.size,
    timers: timers.size,
  });
}
