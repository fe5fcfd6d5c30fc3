import type { KeyboardEvent } from 'react';

/** Does for any focusable element what a native button does by itself, unless an open list has taken the key. */
export function clickOnEnterOrSpace(event: KeyboardEvent<HTMLElement>): void {
  if (event.defaultPrevented || event.target !== event.currentTarget) return;
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  event.currentTarget.click();
}
