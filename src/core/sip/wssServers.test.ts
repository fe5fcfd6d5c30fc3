/*
 * Plays a run of failed connections against a test store: the address on offer is reported as
 * failed until none is left, and the order of the offers is compared.
 */
import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { orderWssRecords, recordWssConnectFailure, storeWssRecords } from './wssServers.ts';

test('servers are tried by port, then by priority, each once', () => {
  const store = createTestStore();
  const getNext = () => store.getState().sip.dataSIPWss.availableUrlOrEmpty;
  const servers = [
    { name: 'a', port: 443, priority: 10 },
    { name: 'b', port: 8443, priority: 100 },
    { name: 'c', port: 443, priority: 20 },
    { name: 'd' },
  ];
  store.dispatch(storeWssRecords(orderWssRecords(servers)));

  const tried: string[] = [];
  // The bound of 10 ends the loop, and so fails the test, should a failed server be offered
  // forever.
  while (getNext() && tried.length < 10) {
    tried.push(new URL(getNext()).host);
    store.dispatch(recordWssConnectFailure(getNext()));
  }
  expect(tried).toEqual(['d', 'c:443', 'a:443', 'b:8443']);
});
