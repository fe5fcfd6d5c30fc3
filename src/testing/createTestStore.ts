import { forgetMemos } from '#core/sessionMemo.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { type ServiceRegistry, serviceRegistry } from '#core/store/serviceRegistry.ts';
import { createAppStore } from '#core/store/store.ts';

type PartsOf<Whole> = { [Part in keyof Whole]?: Partial<Whole[Part]> };

export interface TestStoreOptions {
  /** The fields that matter to the test; the rest is as at the start of the program. */
  state?: PartsOf<RootState>;
  /** The operations of the services that the test answers itself. */
  services?: PartsOf<ServiceRegistry>;
}

/** Lays the given fields over the parts of the whole, one level down. */
function override<Whole extends Record<string, object>>(whole: Whole, parts: PartsOf<Whole>): Whole {
  const merged = Object.entries(parts).map(([name, part]) => [name, { ...whole[name], ...part }]);
  return { ...whole, ...Object.fromEntries(merged) };
}

/** Each store has a session of its own. */
export function createTestStore({ state = {}, services = {} }: TestStoreOptions = {}) {
  forgetMemos();
  const initialState = createAppStore().getState();
  return createAppStore(override(initialState, state), override(serviceRegistry, services));
}
