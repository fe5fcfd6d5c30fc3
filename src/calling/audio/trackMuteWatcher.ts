/** Tells whether the microphone gives no sound: the system or a switch on the device has silenced it. */
export function createTrackMuteWatcher() {
  let stopWatching = () => {};

  return {
    start(stream: MediaStream, report: (isMuted: boolean) => void) {
      stopWatching();
      const [track] = stream.getAudioTracks();
      if (!track) return;

      const reportMuted = () => report(true);
      const reportUnmuted = () => report(false);
      track.addEventListener('mute', reportMuted);
      track.addEventListener('unmute', reportUnmuted);
      stopWatching = () => {
        track.removeEventListener('mute', reportMuted);
        track.removeEventListener('unmute', reportUnmuted);
      };
      report(track.muted);
    },

    cleanup: () => stopWatching(),
  };
}

export type TrackMuteWatcher = ReturnType<typeof createTrackMuteWatcher>;
