import { isAction, type Middleware, SHOULD_AUTOBATCH } from '@reduxjs/toolkit';

let isUnderWay = false;

/**
 * Batches many changes: the screens update once, at the next action or frame. Otherwise each change would recompute
 * thousands of rows.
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
