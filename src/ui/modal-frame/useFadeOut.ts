import { type RefObject, useEffect, useEffectEvent } from 'react';

/** Somewhat more than the fade-out of the style sheet. */
const LONGEST_FADE_OUT_MS = 400;

/** Calls back once when the element has faded out: at the end of its animation, or after a timeout if none runs. */
export function useFadeOut(element: RefObject<HTMLElement | null>, isFadingOut: boolean, onEnd: () => void): void {
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const fading = element.current;
    if (!isFadingOut || !fading) return;
    const stop = () => {
      clearTimeout(timer);
      fading.removeEventListener('animationend', onAnimationEnd);
    };
    const finish = () => {
      stop();
      end();
    };
    const onAnimationEnd = ({ target }: Event) => {
      if (target === fading) finish();
    };
    const timer = setTimeout(finish, LONGEST_FADE_OUT_MS);
    fading.addEventListener('animationend', onAnimationEnd);
    return stop;
  }, [element, isFadingOut]);
}
