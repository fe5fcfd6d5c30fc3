import { isAction, type Middleware, SHOULD_AUTOBATCH } from '@reduxjs/toolkit';

let isUnderWay = false;

/**
 * For many changes in a row: the screens follow when they are all made, with the next action or the next frame.
 * After each one they would work out thousands of rows again.
 */
export function updateScreensOnce(change: () => void): void {
  isUnderWay = true;
  try {
    change();
  } finally {
    isUnderWay = false;
  }
}

export const markQuietActions: Middleware = () => (next) => (action) => {
  if (!isUnderWay || !isAction(action)) return next(action);
  const { meta } = action as { meta?: object };
  return next({ ...action, meta: { ...meta, [SHOULD_AUTOBATCH]: true } });
};
