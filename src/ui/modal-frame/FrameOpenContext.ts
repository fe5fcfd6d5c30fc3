import { createContext } from 'react';

/** Whether the frame around a dialog is open; false while it fades out. */
export const FrameOpenContext = createContext(true);
