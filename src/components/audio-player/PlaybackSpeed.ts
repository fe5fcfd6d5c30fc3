/** In the order of the menu. */
export const PlaybackSpeed = { HALVED: 0.5, DEFAULT: 1, ONE_HALF: 1.5, DOUBLE: 2 } as const;
export type PlaybackSpeed = (typeof PlaybackSpeed)[keyof typeof PlaybackSpeed];
