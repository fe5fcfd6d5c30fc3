/** Compares two selections, ignoring their order. */
export const hasSelectionChanged = (selection: string[], previous: string[]): boolean =>
  selection.length !== previous.length || selection.some((item) => !previous.includes(item));
