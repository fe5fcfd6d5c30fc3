import { useState } from 'react';

/** The page's icon, with the address that it had when the caller was first drawn. */
export const useFaviconElement = () =>
  useState(() => {
    const element = document.querySelector<HTMLLinkElement>('link[rel*="icon"]');
    return { element, href: element?.href ?? '' };
  })[0];
