/** Choosing all values leaves out as little as choosing none. */
export const isNarrowing = (chosen: string[], all: object) =>
  chosen.length > 0 && chosen.length < Object.keys(all).length;
