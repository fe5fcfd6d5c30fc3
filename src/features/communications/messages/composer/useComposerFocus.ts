import { useEffect, useReducer, useRef } from 'react';

const isFocusLost = () => {
  const focused = document.activeElement;
  return !focused || focused === document.body || focused.matches(':disabled, [inert] *');
};

/**
 * `focusComposer` puts the focus into the text field after the next render, or on the send button while a file stands in
 * the field's place. Sending disables both, so the focus is given back afterwards, unless the user has moved it.
 */
export function useComposerFocus({ hasFocusInitially, isSending }: { hasFocusInitially: boolean; isSending: boolean }) {
  const fieldRef = useRef<HTMLTextAreaElement>(null);
  const sendButtonRef = useRef<HTMLButtonElement>(null);
  const [focusRequests, focusComposer] = useReducer((count) => count + 1, hasFocusInitially ? 1 : 0);
  const wasSending = useRef(isSending);

  useEffect(() => {
    if (focusRequests > 0) (fieldRef.current ?? sendButtonRef.current)?.focus();
  }, [focusRequests]);

  useEffect(() => {
    if (wasSending.current && !isSending && isFocusLost()) focusComposer();
    wasSending.current = isSending;
  }, [isSending]);

  return { fieldRef, sendButtonRef, focusComposer };
}
