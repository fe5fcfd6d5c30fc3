import { useLayoutEffect } from 'react';

/** Where the last leading spinner stopped, in milliseconds. */
let savedPhase = 0;

/**
 * Keeps all spinners of the page in phase with the first one in the document. A spinner that appears alone continues
 * where the last one stopped, so that consecutive loaders look like one.
 */
export function useSpinnerPhaseSync(circleId: string) {
  useLayoutEffect(() => {
    const animation = document.getElementById(circleId)?.getAnimations?.()[0];
    const name = getName(animation);
    const leader = name && document.getAnimations?.().find((candidate) => getName(candidate) === name);
    if (!animation || !leader) return;

    if (animation !== leader) {
      // Given only the leader's phase, a new animation would wait for its first frame and fall behind.
      if (leader.startTime === null) animation.currentTime = leader.currentTime;
      else animation.startTime = leader.startTime;
      return;
    }
    if (savedPhase !== 0) animation.currentTime = savedPhase;
    return () => {
      savedPhase = Number(animation.currentTime ?? 0);
    };
  }, [circleId]);
}

const getName = (animation: Animation | undefined) => (animation as CSSAnimation | undefined)?.animationName;
