/*
 * Wires the SIP connection, the sessions and the call controls to the store through one update
 * function. Store changes and the sessions ask for an update, which brings the connection up to
 * date, then admits calls, then runs each control.
 */
import type { AppStore } from '#core/store/store.ts';
import { removeCallAudioWrapper } from './audio/callAudioElements.ts';
import type { FindSession } from './audio/types.ts';
import { type CallMedia, createCallingContext } from './callingContext.ts';
import { createConnection } from './connection/createConnection.ts';
import { serveAnswer } from './controls/answer.ts';
import { serveDtmf } from './controls/dtmf.ts';
import { serveReject, serveTerminate } from './controls/end.ts';
import { serveHold, serveUnhold } from './controls/hold.ts';
import { serveMute, serveUnmute } from './controls/mute.ts';
import { createSessions } from './sessions/createSessions.ts';

const CONTROLS = [serveAnswer, serveDtmf, serveHold, serveUnhold, serveMute, serveUnmute, serveTerminate, serveReject];

/**
 * Starts the engine that places and takes calls. It reads its requests from the store, and writes the outcomes back.
 * Several changes in one tick are handled together.
 */
export function startCalling(store: AppStore, media: CallMedia) {
  const context = store.dispatch(createCallingContext(media));
  // planUpdate reads isPlanned, which is declared further down, so createSessions must keep the
  // callback and not call it at once.
  const sessions = createSessions(context, planUpdate);
  const connection = createConnection(context, {
    onNewSession: sessions.onNewSession,
    isCallArriving: sessions.isCallArriving,
    onDisconnected: removeCallAudioWrapper,
  });
  let isPlanned = false;
  let isStopped = false;

  function update() {
    // Cleared before the work, so that a store change made by the steps below plans another
    // update.
    isPlanned = false;
    // A queued microtask cannot be withdrawn, so one may still run after stop().
    if (isStopped) return;
    connection.update();
    sessions.admitCalls();
    for (const serve of CONTROLS) serve(context, sessions);
  }

  function planUpdate() {
    if (!isPlanned) queueMicrotask(update);
    isPlanned = true;
  }

  const stopListening = store.subscribe(planUpdate);
  // The subscription reports later changes only; this handles the state already there.
  planUpdate();

  const findSession: FindSession = (idWebRTC) => sessions.findCall(idWebRTC)?.session;
  return {
    findSession,
    /** Ends all calls. */
    stop() {
      isStopped = true;
      stopListening();
      connection.close();
    },
  };
}
