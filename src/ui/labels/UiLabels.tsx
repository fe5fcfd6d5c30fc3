import { createContext, use } from 'react';

/** The screen reader names of the design system's controls that show only an icon. */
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
