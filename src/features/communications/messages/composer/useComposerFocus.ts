import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { useFocusRequest } from './useFocusRequest.ts';

/**
 * `focusComposer` puts the focus into the text field, or on the send button while a file stands in the field's place.
 * Sending disables both, so the focus is given back afterwards in the same order, unless the user has moved it.
 */
export function useComposerFocus({ hasFocusInitially, isSending }: { hasFocusInitially: boolean; isSending: boolean }) {
  const fieldRef = useFocusRecovery<HTMLTextAreaElement>(isSending);
  const sendButtonRef = useFocusRecovery<HTMLButtonElement>(isSending);
  const focusComposer = useFocusRequest(() => fieldRef.current ?? sendButtonRef.current, hasFocusInitially);
  return { fieldRef, sendButtonRef, focusComposer };
}
