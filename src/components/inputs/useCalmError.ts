import { type FormEvent, type KeyboardEvent, useState } from 'react';

/**
 * A field is judged when it is left, or sent with Enter. Until then a new error waits, and the one that showed before
 * stays only while it is still true. The handlers go to the element around the field.
 */
export function useCalmError(error: string) {
  const [errorBeforeTyping, setErrorBeforeTyping] = useState<string>();
  const shownError = errorBeforeTyping === undefined || errorBeforeTyping === error ? error : '';
  const judge = () => setErrorBeforeTyping(undefined);

  return {
    shownError,
    handlers: {
      onInput: ({ currentTarget }: FormEvent) => {
        // The browser fills in a saved login without the focus, and the field is never left then.
        if (currentTarget.matches(':focus-within')) setErrorBeforeTyping(shownError);
      },
      onBlur: () => {
        // A message that appeared while the mouse is down would push the pressed button away, and its click be lost.
        // A disabled button sends no "mouseup", and "pointerup" comes before the click.
        const judgeAfterClick = () => void setTimeout(judge);
        if (document.querySelector(':active')) window.addEventListener('pointerup', judgeAfterClick, { once: true });
        else judge();
      },
      onKeyDown: ({ key }: KeyboardEvent) => {
        if (key === 'Enter') judge();
      },
    },
  };
}
