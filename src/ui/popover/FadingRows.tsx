import type { ReactNode } from 'react';

/**
 * The rows of a list, which take neither a click nor the focus while the closed list fades out. The panel around them
 * stays alive, so that the second click of a double click does not fall through to the page.
 */
export const FadingRows = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => (
  <div inert={!isOpen} style={{ display: 'contents' }}>
    {children}
  </div>
);
