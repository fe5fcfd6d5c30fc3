/** Tells whether a filter hides anything. Choosing all values shows the same rows as choosing none. */
export const isNarrowing = (chosen: string[], all: object) =>
  chosen.length > 0 && chosen.length < Object.keys(all).length;
