/**
 * An open list takes Escape before the dialog around it. The list marks the event, and dialogs leave a marked one
 * alone: the key closes the list, and what was typed into the dialog stays.
 */
const handledEscapes = new WeakSet<Event>();

export const markEscapeHandled = (event: KeyboardEvent): void => void handledEscapes.add(event);

/** Takes the browser's own event: of a React event, that is its `nativeEvent`. */
export const isEscapeHandled = (event: KeyboardEvent): boolean => handledEscapes.has(event);

/** Makes a key handler that takes Escape for its element, unless the key only ends an input method's composition. */
export const takeEscape =
  (onEscape: () => void) =>
  ({ nativeEvent }: { nativeEvent: KeyboardEvent }): void => {
    if (nativeEvent.key !== 'Escape' || nativeEvent.isComposing) return;
    markEscapeHandled(nativeEvent);
    onEscape();
  };
