import { parse, write } from 'sdp-transform';
import { AudioCodec } from '#core/sip/connectionTypes.ts';

const isPcma = ({ codec }: { codec: string }) => codec === AudioCodec.AUDIO_CODEC_PCMA;

/** Names PCMA before the other codecs. A text that cannot be read stays as it is. */
export function preferPcmaInSdp({ sdpCurrent }: { sdpCurrent: string }): { sdpNew: string } {
  if (!sdpCurrent) return { sdpNew: sdpCurrent };
  try {
    const description = parse(sdpCurrent);
    for (const media of description.media) {
      if (!media.rtp.some(isPcma)) continue;
      media.rtp = [...media.rtp.filter(isPcma), ...media.rtp.filter((format) => !isPcma(format))];
      media.payloads = media.rtp.map(({ payload }) => payload).join(' ');
    }
    return { sdpNew: write(description) };
  } catch {
    return { sdpNew: sdpCurrent };
  }
}
