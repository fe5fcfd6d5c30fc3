import { createContext, use } from 'react';

export const DialogTitleIdContext = createContext<string | undefined>(undefined);

/** The `id` that the title of a dialog carries, so that a screen reader calls the dialog by it. */
export const useDialogTitleId = () => use(DialogTitleIdContext);
