import { createContext, use } from 'react';

/** The names that a screen reader gives to the kit's controls that show a drawing only. */
export type UiLabels = {
  close: string;
  clear: string;
  more: string;
  loading: string;
};

/** English unless the program provides its own: `<UiLabelsContext value={labels}>`. */
export const UiLabelsContext = createContext<UiLabels>({
  close: 'Close',
  clear: 'Clear',
  more: 'More actions',
  loading: 'Loading',
});

export const useUiLabels = () => use(UiLabelsContext);
