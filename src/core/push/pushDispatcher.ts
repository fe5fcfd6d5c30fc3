import { setMissedPushesLoader } from '../http/lostAnswer.ts';
import { getSessionSignal } from '../http/requestSteps.ts';
import { removeAnnouncedCall } from '../sip/incomingCall.ts';
import { readCallReference } from '../sip/readers.ts';
import type { AppStore } from '../store/store.ts';
import type { AppThunk } from '../store/types.ts';
import { isKeyOf } from '../values.ts';
import { decodePushPayload } from './decodePushPayload.ts';
import { loadPushHistory, passOverOldPushes } from './history.ts';
import { PUSH_HANDLERS } from './pushHandlers.ts';
import { selectIsPushHistoryKnown } from './selectors.ts';
import { CALL_END_PUSH_TYPES, IMMEDIATE_PUSH_TYPES, NO_HISTORY_SYNC_PUSH_TYPES, type PushMessage } from './types.ts';

const pubNubMessageHandlerError =
  (error: unknown): AppThunk =>
  (_dispatch, _getState, { sentryService }) =>
    sentryService.captureException({ error, scope: { scopeKey: 'PubNub', scopeValue: 'Message Handler' } });

/** Pushes hold messages and the secrets of calls, which must not get into an error report. */
const describe = (content: unknown) =>
  typeof content === 'string' ? `a text of ${content.length} characters` : `a value of the type ${typeof content}`;

/**
 * Handles each push exactly once; one without an id counts as new. Most live pushes only start a sync of the push
 * history, which has no gaps. The ids of handled pushes are kept for as long as the page lives.
 */
export function createPushDispatcher({ dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>) {
  const handledIds = new Set<string>();

  function route({ type, payload, uniqueId }: PushMessage) {
    if (uniqueId) {
      if (handledIds.has(uniqueId)) return;
      handledIds.add(uniqueId);
    }
    try {
      if (!isKeyOf(PUSH_HANDLERS, type)) throw new Error(`Unhandled Push Type: "${type}"`);
      const task = PUSH_HANDLERS[type](payload);
      if (task) dispatch(task);
    } catch (error) {
      dispatch(pubNubMessageHandlerError(error));
    }
  }

  /** Decodes a push, and reports one that is damaged. The end of a call counts at once. */
  function receive(content: unknown) {
    const push = decodePushPayload(content);
    if (!push) {
      const failure = `Fatal Error while Decoding and Parsing the Payload: "${describe(content)}"`;
      dispatch(pubNubMessageHandlerError(failure));
    } else if (CALL_END_PUSH_TYPES.includes(push.type)) {
      // Otherwise a call that is over would keep the next one from ringing while the history loads.
      dispatch(removeAnnouncedCall(readCallReference(push.payload) ?? {}));
    }
    return push;
  }

  function handleRecord(content: unknown) {
    const push = receive(content);
    if (push) route(push);
  }

  /** Tells whether the history could be read. */
  async function syncPushHistory(earlyPush?: PushMessage): Promise<boolean> {
    const session = getSessionSignal();
    // The first wait may be for the start-up's own load; when that has failed, the second one repeats it.
    await dispatch(passOverOldPushes());
    if (!session.aborted) await dispatch(passOverOldPushes());
    if (session.aborted) return false;
    if (earlyPush) route(earlyPush);
    return selectIsPushHistoryKnown(getState()) && dispatch(loadPushHistory({ onPushRecord: handleRecord }));
  }

  /** Tells whether nothing is left to be fetched. */
  async function handlePubNubMessage(content: unknown): Promise<boolean> {
    const push = receive(content);
    if (!push) return true;
    // This is read before the push is handled, because a forced log-out resets the store.
    const isEarly = !selectIsPushHistoryKnown(getState());
    if (IMMEDIATE_PUSH_TYPES.includes(push.type)) route(push);
    if (NO_HISTORY_SYNC_PUSH_TYPES.includes(push.type)) return true;
    // The start-up may be skipping this very push together with the old ones.
    return syncPushHistory(isEarly ? push : undefined);
  }

  const loadMissedPushes = () => syncPushHistory();
  setMissedPushesLoader(loadMissedPushes);
  return { handlePubNubMessage, syncPushHistory: loadMissedPushes };
}
