import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Tabs } from './Tabs.tsx';

const VALUES = ['A', 'B', 'C'];

const renderTabs = (props: { lazyMount?: boolean; defaultValue?: string; isNoteFocused?: boolean } = {}) =>
  render(
    <Tabs defaultValue={props.defaultValue ?? 'A'} lazyMount={props.lazyMount}>
      <Tabs.List>
        {VALUES.map((value) => (
          <Tabs.Trigger key={value} value={value}>
            Tab {value}
          </Tabs.Trigger>
        ))}
      </Tabs.List>
      {VALUES.map((value) => (
        <Tabs.Panel key={value} value={value} navigateOnArrowKeys={value === 'B'}>
          {/* biome-ignore lint/a11y/noAutofocus: the test is about it. */}
          <input aria-label={`Note ${value}`} autoFocus={props.isNoteFocused && value === props.defaultValue} />
        </Tabs.Panel>
      ))}
    </Tabs>,
  );

test('the arrow keys go round, and focus and underline follow', async () => {
  const screen = await renderTabs({ defaultValue: 'C' });
  const tab = (value: string) => screen.getByRole('tab', { name: `Tab ${value}` });
  await expect.element(tab('C')).toHaveFocus();

  await userEvent.keyboard('{ArrowRight}');
  await expect.element(tab('A')).toHaveFocus();
  await expect.element(tab('A')).toHaveAttribute('aria-selected', 'true');
  await expect.element(screen.getByLabelText('Note A')).toBeVisible();

  await userEvent.keyboard('{ArrowLeft}');
  await expect.element(tab('C')).toHaveFocus();

  const underline = screen.getByRole('tablist').element().lastElementChild as HTMLElement;
  const getPlace = ({ offsetLeft, offsetWidth }: HTMLElement) => [offsetLeft, offsetWidth];
  await expect.poll(() => getPlace(underline)).toEqual(getPlace(tab('C').element() as HTMLElement));
});

test.each([
  { lazyMount: true, note: '' },
  { lazyMount: false, note: 'half typed' },
])('after a look at another tab, a note is "$note" when lazyMount is $lazyMount', async ({ lazyMount, note }) => {
  const screen = await renderTabs({ lazyMount });
  await screen.getByLabelText('Note A').fill('half typed');
  await screen.getByRole('tab', { name: 'Tab B' }).click();
  await expect.element(screen.getByLabelText('Note B')).toBeVisible();
  expect(screen.getByRole('textbox').elements()).toHaveLength(1);

  await screen.getByRole('tab', { name: 'Tab A' }).click();
  await expect.element(screen.getByLabelText('Note A')).toHaveValue(note);
});

test('arrow keys in a panel switch the tab only where the panel asks for it', async () => {
  const screen = await renderTabs();
  await screen.getByLabelText('Note A').click();
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(screen.getByLabelText('Note A')).toHaveFocus();

  await screen.getByRole('tab', { name: 'Tab B' }).click();
  await screen.getByLabelText('Note B').click();
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(screen.getByRole('tab', { name: 'Tab C' })).toHaveFocus();
});

test('a field in a panel takes the focus over from the tabs', async () => {
  const screen = await renderTabs({ defaultValue: 'B', isNoteFocused: true });
  await expect.element(screen.getByLabelText('Note B')).toHaveFocus();
});
