import { useState } from 'react';

/** Gives the page's icon element, with the address that it had at the caller's first render. */
export const useFaviconElement = () =>
  useState(() => {
    const element = document.querySelector<HTMLLinkElement>('link[rel*="icon"]');
    return { element, href: element?.href ?? '' };
  })[0];
