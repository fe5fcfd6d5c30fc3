type Selections = { newArray: string[]; previousArray: string[] };

/** Compares two selections, ignoring their order. */
export const hasSelectionChanged = ({ newArray, previousArray }: Selections): boolean =>
  newArray.length !== previousArray.length || newArray.some((item) => !previousArray.includes(item));
