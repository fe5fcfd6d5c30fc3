/*
 * Checks how contactsService.fetchAllContacts puts the pages together, with the HTTP client's get
 * replaced by one that cuts pages out of a made-up list. The cases are late pages, a list that
 * shrinks during loading, and a list that fits one page.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { mobileApiClient } from '../http/clients.ts';
import { contactsService } from './service.ts';

afterEach(() => void vi.restoreAllMocks());

const contactsFrom = (offset: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: String(offset + index) }));

test('all contacts come in their order, even when the last page is the first to arrive', async () => {
  // Two full pages and a third with a single page's remainder of 201.
  const totalCount = 1201;
  const get = vi.spyOn(mobileApiClient, 'get').mockImplementation(async (_url, query) => {
    const { offset, limit } = query as { offset: number; limit: number };
    // Holds the middle page back so that the one at offset 1000 overtakes it.
    if (offset === 500) await new Promise((resolve) => setImmediate(resolve));
    return { data: contactsFrom(offset, Math.min(limit, totalCount - offset)), totalCount } as never;
  });

  expect(await contactsService.fetchAllContacts()).toEqual(contactsFrom(0, totalCount));
  expect(get.mock.calls.map(([, query]) => query)).toEqual([
    { offset: 0, limit: 500, inclCounter: true },
    { offset: 500, limit: 500, inclCounter: true },
    { offset: 1000, limit: 500, inclCounter: true },
  ]);
});

test('a contact deleted between two pages makes no other one disappear', async () => {
  let contacts = contactsFrom(0, 700);
  vi.spyOn(mobileApiClient, 'get').mockImplementation(async (_url, query) => {
    const { offset, limit } = query as { offset: number; limit: number };
    const answer = { data: contacts.slice(offset, offset + limit), totalCount: contacts.length };
    // Contact 7 goes after the first page was cut. Offset 500 then starts at contact 501, so
    // contact 500 is in neither page. The total of 699 instead of 700 gives this away and causes a
    // second reading.
    contacts = contacts.filter(({ id }) => id !== '7');
    return answer as never;
  });
  expect(await contactsService.fetchAllContacts()).toEqual(contactsFrom(0, 700).filter(({ id }) => id !== '7'));
});

// Exactly 500 is the edge: a full page need not mean that another follows.
test('one page that holds all contacts is asked for once', async () => {
  const get = vi.spyOn(mobileApiClient, 'get').mockResolvedValue({ data: contactsFrom(0, 500), totalCount: 500 });
  expect(await contactsService.fetchAllContacts()).toHaveLength(500);
  expect(get).toHaveBeenCalledOnce();
});
