/*
 * Holds the two contexts that tie an accordion together: the outer one carries the opened ids and
 * the toggle, the inner one the callback of a single item. Both carry the size.
 */
import { createContext, use } from 'react';

export type AccordionItemId = string | number;
export type AccordionSize = 'medium' | 'small';

type AccordionState = {
  itemIdsOpened: AccordionItemId[];
  toggleItem: (itemId: AccordionItemId) => void;
  size: AccordionSize;
};

type AccordionItemState = {
  onOpenChange: (isOpen: boolean) => void;
  size: AccordionSize;
};

/**
 * Outside an accordion these defaults apply: nothing is open and toggling does nothing.
 */
export const AccordionContext = createContext<AccordionState>({
  itemIdsOpened: [],
  toggleItem: () => {},
  size: 'medium',
});

export const AccordionItemContext = createContext<AccordionItemState>({ onOpenChange: () => {}, size: 'medium' });

export const useAccordionContext = () => use(AccordionContext);
export const useAccordionItemContext = () => use(AccordionItemContext);
