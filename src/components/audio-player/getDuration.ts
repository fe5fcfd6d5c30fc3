/**
 * The length of a recording in seconds. When its answer named none, the element takes it for endless, and the length that
 * the service keeps with the recording counts. If that is unknown too, the recording stays endless.
 */
export const getDuration = ({ duration }: HTMLAudioElement, audioLength: number): number =>
  duration === Number.POSITIVE_INFINITY ? audioLength || duration : duration;
