import { useEffect } from 'react';
import { selectTakenCallCount } from '#core/sip/selectors.ts';
import { useAppStore } from '#core/store/hooks.ts';

/** The bot check of the login leaves its answer behind in a field that stands outside of these. */
const TEXT_FIELDS = ':is(main, [role="dialog"]) textarea, [aria-modal] input:read-write';

const findFilledFields = () =>
  [...document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>(TEXT_FIELDS)].filter(
    ({ value }) => value.trim() !== '',
  );

const typedOnPage = new WeakSet<EventTarget>();

/**
 * Remembers each field in which the user types, on the page or in a dialog that closes with it. React hands the events
 * of such a dialog on to the page, though it stands elsewhere in the document.
 */
export const rememberTyping = ({ target }: { target: EventTarget }) => void typedOnPage.add(target);

/** Whether a form, a note or a text that is not saved or sent yet would go with its page. */
export const isWritingOnPage = () => findFilledFields().some((field) => typedOnPage.has(field));

/** Keeps the desktop from restarting the program for an update while the user has left a text half-written. */
export function useWritingBridge(): void {
  const store = useAppStore();
  useEffect(() => {
    const tell = () => {
      // A note on the call goes on in the form after it, which may open while the user is away.
      const isInCall = selectTakenCallCount(store.getState()) > 0;
      globalThis.desktopBridge?.setWriting(isInCall || findFilledFields().length > 0);
    };
    tell();
    window.addEventListener('blur', tell);
    return () => window.removeEventListener('blur', tell);
  }, [store]);
}
