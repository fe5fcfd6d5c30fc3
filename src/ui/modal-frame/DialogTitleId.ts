import { createContext, use } from 'react';

export const DialogTitleIdContext = createContext<string | undefined>(undefined);

/** Gives the `id` for the title of a dialog, which names the dialog for screen readers. */
export const useDialogTitleId = () => use(DialogTitleIdContext);
