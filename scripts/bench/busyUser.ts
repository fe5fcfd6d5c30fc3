import '../../src/testing/pageGlobals.ts';
import axios from 'axios';
import { loadCallLogs } from '#core/calls/operations.ts';
import { selectAllCallLogsLoaded, selectFilteredCallLogs, selectUnseenCallsCount } from '#core/calls/selectors.ts';
import { setCallLogsSearchString } from '#core/calls/state.ts';
import { loadThreads } from '#core/messages/threads/operations.ts';
import {
  selectAllThreadsLoaded,
  selectFilteredThreads,
  selectUnreadMessagesCount,
} from '#core/messages/threads/selectors.ts';
import { updateThreads } from '#core/messages/threads/state.ts';
import { createPushDispatcher } from '#core/push/pushDispatcher.ts';
import { loginUser } from '#core/session/login.ts';
import { API_BASE_URL } from '#core/settings.ts';
import { fetchUserAndInitialData } from '#core/startup/fetchUserAndInitialData.ts';
import { loadInitialLists } from '#core/startup/loadInitialLists.ts';
import type { RootState } from '#core/store/rootReducer.ts';
import { createAppStore } from '#core/store/store.ts';
import { createBusyAccount } from '#standin/service/accounts.ts';
import { startService } from '#standin/service/service.ts';
import type { Measure } from './measure.ts';

const PUSHES = 2000;

Object.assign(globalThis, { window: { innerWidth: 1280 } });

const service = await startService({ port: 0 });
// The program is to speak with this service, whatever else runs at the usual address.
const redirect = (address?: string) => address?.replace(API_BASE_URL, service.origin);
axios.interceptors.request.use((config) =>
  Object.assign(config, { url: redirect(config.url), baseURL: redirect(config.baseURL) }),
);
const account = createBusyAccount(service.origin, 1);
account.user.email = 'busy@zelvo.example';
service.state.accounts.push(account);
await createAppStore().dispatch(loginUser({ email: account.user.email, password: account.password }));

async function measureTime(action: () => unknown): Promise<number> {
  const startedAt = performance.now();
  await action();
  return performance.now() - startedAt;
}

async function startProgram() {
  const store = createAppStore();
  await store.dispatch(fetchUserAndInitialData());
  await store.dispatch(loadInitialLists());
  return store;
}

/** A program whose user has scrolled through all calls and conversations. */
async function startWithAllLists() {
  const store = await startProgram();
  while (!selectAllCallLogsLoaded(store.getState())) await store.dispatch(loadCallLogs());
  while (!selectAllThreadsLoaded(store.getState())) await store.dispatch(loadThreads());
  return store;
}

const store = await startWithAllLists();
const showCalls = () => selectFilteredCallLogs(false)(store.getState());
const showThreads = (searchText: string) => selectFilteredThreads(searchText)(store.getState());
showCalls();
showThreads('');

/** What happened while the machine slept: calls, messages and changed contacts, one after the other. */
function pushNews() {
  for (let count = 0; count < PUSHES; count += 1) {
    const at = count * 3;
    const callLog = account.callLogs[at];
    const contact = account.contacts[at];
    const message = account.conversations[count % account.conversations.length]?.messages[0];
    const id = `${account.pushes.lastId}-${count}`;
    const createdAt = new Date().toISOString();
    if (count % 4 === 0) account.pushes.add('CALLLOG', { ...callLog, id, startedAt: createdAt });
    if (count % 4 === 1) account.pushes.add('CALLLOG_CHANGE', { callLogId: callLog?.id, callNote: id });
    if (count % 4 === 2) account.pushes.add('MESSAGE', { ...message, id, createdAt, incoming: true });
    if (count % 4 === 3) account.pushes.add('SIMPLE_CONTACT_CHANGE', { ...contact, notes: id });
  }
}

/** What the screens read after each change: the list of conversations, and the badges beside it. */
function showPage(state: RootState) {
  selectFilteredThreads()(state);
  selectUnreadMessagesCount(state);
  selectUnseenCallsCount(state);
}

async function measureHistorySync() {
  const program = await startWithAllLists();
  const { syncPushHistory } = createPushDispatcher(program);
  pushNews();
  program.subscribe(() => showPage(program.getState()));
  return measureTime(syncPushHistory);
}

const TERMS = ['0', '06', '06 1', '06 12', 'a', 'an', 'ann'];
async function measureSlowest(search: (term: string) => void) {
  const times: number[] = [];
  for (const term of TERMS) times.push(await measureTime(() => search(term)));
  search('');
  return Math.max(...times);
}

const searchCalls = (term: string) => {
  store.dispatch(setCallLogsSearchString(term));
  showCalls();
};

let unreadMessages = 0;
function measureThreadSearch() {
  // The lists of former searches are remembered until a conversation changes.
  unreadMessages += 1;
  store.dispatch(updateThreads([{ threadId: 'thread-1', unreadMessages }]));
  return measureSlowest(showThreads);
}

export default [
  { name: 'The start-up load of a user with 20,000 contacts', unit: 'ms', run: () => measureTime(startProgram) },
  { name: 'A history sync of 2,000 pushes', unit: 'ms', run: measureHistorySync },
  { name: 'The slowest keystroke of a search in 10,000 calls', unit: 'ms', run: () => measureSlowest(searchCalls) },
  {
    name: 'The slowest keystroke of a search in 2,000 conversations',
    unit: 'ms',
    run: measureThreadSearch,
  },
] satisfies Measure[];
