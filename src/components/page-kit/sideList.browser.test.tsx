import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { addBlockedNumber } from '#core/contacts/privacy/state.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { SearchHighlightedText } from './SearchHighlightedText.tsx';
import { SearchNoResults } from './SearchNoResults.tsx';
import { SearchNoResultsType } from './SearchNoResultsType.ts';
import { SideBarListItem } from './SideBarListItem.tsx';
import { SideBarSearch } from './SideBarSearch.tsx';
import { SwitchDashboard } from './SwitchDashboard.tsx';

test.each([
  { searchTerm: ' an ', text: 'Joanna Anders', shown: 'Jo[an]na [An]ders' },
  { searchTerm: 'aa', text: 'aaa', shown: '[aa]a' },
  { searchTerm: '+33 (1)', text: 'at +33 (1) 70', shown: 'at [+33 (1)] 70' },
  { searchTerm: '   ', text: 'a   b', shown: 'a   b' },
  { searchTerm: 'x', text: 'Bob', shown: 'Bob' },
  { searchTerm: 'x', text: 'Bob', canPartiallyHighlight: false, shown: '[Bob]' },
])('"$searchTerm" in "$text" is shown as $shown', async ({ shown, ...props }) => {
  const { container } = await renderApp(<SearchHighlightedText canPartiallyHighlight {...props} />);
  expect(container.innerHTML.replace(/<mark.*?>(.*?)<.mark>/g, '[$1]')).toBe(shown);
});

test('the backspace button removes one character at a time, an emoji whole, and leaves the cursor in the box', async () => {
  const onChange = vi.fn();
  const screen = await renderApp(<SideBarSearch onChange={onChange} />);
  const input = screen.getByRole('textbox', { name: 'Search' });
  const backspace = screen.getByRole('button', { name: 'Delete the last character' });
  await input.fill('a👩‍👧');

  await backspace.click();
  expect(onChange).toHaveBeenLastCalledWith('a');
  await expect.element(input).toHaveFocus();
  await userEvent.keyboard('b');
  expect(onChange).toHaveBeenLastCalledWith('ab');

  await backspace.click();
  await backspace.click();
  expect(onChange).toHaveBeenLastCalledWith('');
  await expect.element(backspace).not.toBeInTheDocument();
});

test.each([
  { isSwitchedOn: false, pressed: 'All calls', asked: [] },
  { isSwitchedOn: false, pressed: 'Missed calls', asked: [[true]] },
  { isSwitchedOn: true, pressed: 'All calls', asked: [[false]] },
  { isSwitchedOn: true, pressed: 'Missed calls', asked: [] },
])(
  'a press on "$pressed" while the filter is $isSwitchedOn asks for $asked',
  async ({ isSwitchedOn, pressed, asked }) => {
    const onSwitch = vi.fn();
    const labels = { leftPlaceholder: 'All calls', rightPlaceholder: 'Missed calls' };
    const screen = await renderApp(<SwitchDashboard {...labels} isSwitchedOn={isSwitchedOn} onSwitch={onSwitch} />);
    await screen.getByText(pressed).click();
    expect(onSwitch.mock.calls).toEqual(asked);
  },
);

test('the filter is one stop of the Tab key, and Space flips it', async () => {
  const onSwitch = vi.fn();
  const screen = await renderApp(<SwitchDashboard rightPlaceholder="Missed calls" onSwitch={onSwitch} />);
  await userEvent.keyboard('{Tab} ');
  await expect.element(screen.getByRole('switch', { name: 'Missed calls' })).toHaveFocus();
  expect(onSwitch.mock.calls).toEqual([[true]]);
});

test('a row shows that its number is blocked as soon as it is', async () => {
  const screen = await renderApp(<SideBarListItem searchTerm="" phoneNumber="33612345678" title="Ann" />);
  await expect.element(screen.getByRole('button', { name: 'Ann' })).toBeVisible();
  await expect.element(screen.getByAltText('blocked')).not.toBeInTheDocument();

  screen.store.dispatch(addBlockedNumber('33612345678'));

  await expect.element(screen.getByAltText('blocked')).toBeVisible();
});

test.each([
  { searchString: 'xyz', language: 'EN', text: 'No results for “xyz”Check the spelling or try a new search' },
  { searchString: '', language: 'EN', text: 'No missed calls' },
  { searchString: '', language: 'FR', text: 'Aucun appel manqué' },
] as const)(
  'a list of calls without results for "$searchString" says "$text"',
  async ({ language, text, ...props }) => {
    const { container } = await renderApp(<SearchNoResults type={SearchNoResultsType.CALLS} {...props} />, {
      language,
    });
    expect(container.textContent).toBe(text);
  },
);
