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
      animation.currentTime = leader.currentTime;
      return followStart(animation, leader);
    }
    if (savedPhase !== 0) animation.currentTime = savedPhase;
    return () => {
      savedPhase = Number(animation.currentTime ?? 0);
    };
  }, [circleId]);
}

/** Before its first frame, the leader has no start time to share, and two new animations can begin frames apart. */
function followStart(animation: Animation, leader: Animation): () => void {
  let isFollowing = true;
  const follow = () => {
    if (isFollowing) animation.startTime = leader.startTime;
  };
  // The leader may go before it starts.
  leader.ready.then(follow, () => {});
  return () => {
    isFollowing = false;
  };
}

const getName = (animation: Animation | undefined) => (animation as CSSAnimation | undefined)?.animationName;
