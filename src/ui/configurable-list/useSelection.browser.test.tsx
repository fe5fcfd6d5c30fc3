import { useState } from 'react';
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useSelection } from './useSelection.ts';

const VALUES = ['a', 'b', 'c'];

test.each([
  { selected: [], toggled: 'b', after: ['b'], some: true, all: false },
  { selected: ['c'], toggled: 'a', after: ['a', 'c'], some: true, all: false },
  { selected: ['a', 'b', 'c'], toggled: 'b', after: ['a', 'c'], some: true, all: false },
  { selected: ['a', 'c'], toggled: 'b', after: ['a', 'b', 'c'], some: false, all: true },
  { selected: ['b'], toggled: 'b', after: [], some: false, all: false },
  { selected: ['b'], toggled: 'all', after: ['a', 'b', 'c'], some: false, all: true },
  { selected: ['a', 'b', 'c'], toggled: 'all', after: [], some: false, all: false },
])('with $selected selected, toggling $toggled selects $after', async ({ selected, toggled, after, some, all }) => {
  const { result, act } = await renderHook(() => {
    const [current, setCurrent] = useState<string[]>(selected);
    return { current, ...useSelection({ values: VALUES, selected: current, onChange: setCurrent }) };
  });

  await act(() => (toggled === 'all' ? result.current.toggleAll() : result.current.toggle(toggled)));

  expect(result.current).toMatchObject({ current: after, isSomeSelected: some, isAllSelected: all });
});

test('of an empty list, nothing is selected', async () => {
  const { result } = await renderHook(() => useSelection({ values: [], selected: [], onChange: () => {} }));

  expect(result.current).toMatchObject({ isSomeSelected: false, isAllSelected: false });
});
