/*
 * Shows the audio player in the gallery in four states: a plain voicemail, a call that is fetched
 * and can be downloaded, a blocked call, and the button while it loads.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { AudioPlayerButton } from './AudioPlayerButton.tsx';
import { AudioPlayerCore } from './AudioPlayerCore.tsx';

const RECORDING = { audioUrl: '/assets/audios/calls_incoming_ringtone_192kbps.mp3', audioLength: 4 };
/**
 * Taken once when the module loads, so the two rows that use it show the same moment.
 */
const TODAY = new Date().toISOString();

/**
 * The blocked row has a length of 3725 seconds, which is 1 hour, 2 minutes and 5 seconds, so a
 * length above one hour is covered too.
 */
const AudioPlayerGallery = () => (
  <InEachLanguage>
    <GalleryRow label="A voicemail">
      <AudioPlayerCore {...RECORDING} audioDate={TODAY} />
    </GalleryRow>
    <GalleryRow label="A call">
      <AudioPlayerCore
        {...RECORDING}
        audioDate="2025-02-03T18:45:00"
        srcRequiresToBeFetched
        canDownload
        downmixToMono
      />
    </GalleryRow>
    <GalleryRow label="A call that the user may not listen to">
      <AudioPlayerCore audioUrl="" audioLength={3725} audioDate={TODAY} isBlocked canDownload />
    </GalleryRow>
    <GalleryRow label="The button while the recording loads">
      <AudioPlayerButton
        isPlaying={false}
        isSrcLoading
        isDisabled
        setIsPlaying={() => {}}
        audioElementRef={{ current: null }}
      />
    </GalleryRow>
  </InEachLanguage>
);

export default { title: 'Audio player', render: AudioPlayerGallery } satisfies GallerySection;
