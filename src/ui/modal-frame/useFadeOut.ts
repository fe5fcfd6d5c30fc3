import { type RefObject, useEffect, useEffectEvent } from 'react';

/** Somewhat more than the fade-out of the style sheet. */
const LONGEST_FADE_OUT_MS = 400;

/** Tells once when the element has faded out: by the end of its own animation, or by the clock where none runs. */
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
