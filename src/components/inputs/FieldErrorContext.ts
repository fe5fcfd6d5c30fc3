import { createContext } from 'react';

/** What an input says of the error that its layout shows: its attributes, ready to be spread. */
export const FieldErrorContext = createContext<{ 'aria-invalid'?: boolean; 'aria-describedby'?: string }>({});
