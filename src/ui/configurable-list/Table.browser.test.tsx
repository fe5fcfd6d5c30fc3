import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Table } from './Table.tsx';

test('a row that answers the pointer answers Enter too, and leaves the keys of its controls alone', async () => {
  const onOpen = vi.fn();
  await render(
    <Table>
      <Table.Body>
        <Table.Row onClick={onOpen}>
          <Table.BodyCell onClick={(event) => event.stopPropagation()}>
            <button type="button">Delete</button>
          </Table.BodyCell>
        </Table.Row>
      </Table.Body>
    </Table>,
  );

  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  expect(onOpen).toHaveBeenCalledOnce();

  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  expect(onOpen).toHaveBeenCalledOnce();
});
