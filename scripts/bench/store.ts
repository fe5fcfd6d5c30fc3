import '../../src/testing/pageGlobals.ts';
import { createAppStore } from '#core/store/store.ts';
import { setLanguage } from '#core/user/state.ts';
import type { Measure } from './measure.ts';

const DISPATCHES = 100_000;

function measureDispatchRate() {
  const store = createAppStore();
  const startedAt = performance.now();
  for (let count = 0; count < DISPATCHES; count += 1) store.dispatch(setLanguage(count % 2 ? 'EN' : 'FR'));
  return (DISPATCHES / (performance.now() - startedAt)) * 1000;
}

export default [{ name: 'Dispatches to the store', unit: 'per second', run: measureDispatchRate }] satisfies Measure[];
