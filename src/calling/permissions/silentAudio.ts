const FRAME_LENGTH = 72;

/** MPEG 2.5 Layer III, 8 kbit/s, 8000 Hz, mono. The rest of a frame stays 0, which is silence. */
const FRAME_HEADER = [0xff, 0xe3, 0x18, 0xc0];

const frames = new Uint8Array(3 * FRAME_LENGTH);
for (let start = 0; start < frames.length; start += FRAME_LENGTH) frames.set(FRAME_HEADER, start);

export const SILENT_AUDIO_BLOB = new Blob([frames], { type: 'audio/mpeg' });
