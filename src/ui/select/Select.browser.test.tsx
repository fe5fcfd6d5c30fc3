import { type ChangeEvent, type ComponentProps, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { type RenderResult, render } from 'vitest-browser-react';
import { Select } from './Select.tsx';

const COUNTRIES = ['Belgium', 'Canada', 'France', 'Switzerland'];
const onChange = vi.fn();
afterEach(() => vi.clearAllMocks());

function CountrySelect({ initial = '', ...props }: { initial?: string } & Partial<ComponentProps<typeof Select>>) {
  const [selected, setSelected] = useState(initial);
  const [searched, setSearched] = useState('');
  const onSearch = (event: ChangeEvent<HTMLInputElement>) => setSearched(event.target.value);
  return (
    <>
      <Select
        placeholder="Choose a country"
        selected={selected}
        onChange={(id) => {
          onChange(id);
          setSelected(id);
        }}
        {...props}
      >
        <input aria-label="Search" value={searched} onChange={onSearch} />
        {COUNTRIES.filter((country) => country.toLowerCase().includes(searched)).map((country) => (
          <Select.Item key={country} id={country} isDisabled={country === 'Canada'}>
            {country}
          </Select.Item>
        ))}
      </Select>
      <button type="button" onClick={() => setSelected('')}>
        Reset
      </button>
    </>
  );
}

test('by keyboard: the list opens at the choice, passes over a disabled option, and Enter chooses', async () => {
  const screen = await render(<CountrySelect initial="France" />);
  const trigger = screen.getByTestId('selected-item-container');

  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  await expect.element(screen.getByRole('option', { name: 'France' })).toHaveFocus();
  await userEvent.keyboard('{ArrowUp}');
  await expect.element(screen.getByRole('option', { name: 'Belgium' })).toHaveFocus();
  await userEvent.keyboard('{Enter}');

  expect(onChange.mock.calls).toEqual([['Belgium']]);
  await expect.element(trigger).toHaveTextContent('Belgium');
  await expect.element(trigger).toHaveFocus();
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();

  await userEvent.keyboard('{Enter}');
  await expect.element(screen.getByRole('option', { name: 'Belgium' })).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
  await expect.element(trigger).toHaveFocus();
});

test.each([
  { variant: 'default', key: ' ' },
  { variant: 'button', key: ' ' },
  { variant: 'button', key: '{Enter}' },
] as const)('the $variant trigger opens once on "$key"', async ({ variant, key }) => {
  const onDropdownToggle = vi.fn();
  await render(<CountrySelect triggerVariant={variant} onDropdownToggle={onDropdownToggle} />);

  await userEvent.tab();
  await userEvent.keyboard(key);

  await expect.poll(() => onDropdownToggle.mock.calls).toEqual([[false], [true]]);
});

test('choosing the same again closes the list and tells nobody', async () => {
  const screen = await render(<CountrySelect initial="France" />);
  await screen.getByTestId('selected-item-container').click();

  await screen.getByRole('option', { name: 'France' }).click();

  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
  expect(onChange).not.toHaveBeenCalled();
});

test('a search in the list keeps the focus, and the choice that it filters out stays displayed', async () => {
  const screen = await render(<CountrySelect initial="France" />);
  const trigger = screen.getByTestId('selected-item-container');
  await trigger.click();

  await screen.getByLabelText('Search').click();
  await userEvent.keyboard('swi');
  await expect.element(screen.getByRole('option', { name: 'France' })).not.toBeInTheDocument();
  await expect.element(trigger).toHaveTextContent('France');
  await userEvent.keyboard('x{Backspace}{Backspace}{Backspace}{Backspace}f');
  await expect.element(screen.getByLabelText('Search')).toHaveValue('f');
  await userEvent.keyboard('{Enter}');
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();

  await screen.getByRole('button', { name: 'Reset' }).click();
  await expect.element(trigger).toHaveTextContent('Choose a country');
});

test.each([
  { leave: 'the focus moves on', act: () => userEvent.keyboard('{Shift>}{Tab}{/Shift}') },
  {
    leave: 'the pointer is pressed elsewhere',
    act: () => userEvent.click(document.body, { position: { x: 900, y: 5 } }),
  },
])('the list closes when $leave', async ({ act }) => {
  const screen = await render(
    <>
      <input />
      <CountrySelect />
    </>,
  );
  await screen.getByTestId('selected-item-container').click();
  await expect.element(screen.getByRole('listbox')).toBeVisible();

  await act();

  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
});

test('a disabled select does not open', async () => {
  const screen = await render(<CountrySelect isDisabled />);

  await userEvent.click(screen.getByTestId('selected-item-container'), { force: true });
  await userEvent.tab();
  await expect.element(screen.getByRole('button', { name: 'Reset' })).toHaveFocus();
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
});

test.each([
  { where: 'in place', usePortal: false },
  { where: 'in a portal', usePortal: true },
])('$where, the list lines up with its trigger, and without room below it stands above', async ({ usePortal }) => {
  const screen = await render(
    <div style={{ position: 'fixed', bottom: 60, left: 40, width: 233 }}>
      <CountrySelect usePortal={usePortal} gutter={10} />
    </div>,
  );

  await screen.getByTestId('selected-item-container').click();

  const { list, trigger } = await measure(screen);
  expect(list).toMatchObject({ left: 40, width: 233, bottom: expect.closeTo(trigger.top - 10, 0) });
});

test('a list that fits on neither side of its trigger ends at the edge of the window and scrolls', async () => {
  const numbers = Array.from({ length: 100 }, (_, index) => `Number ${index}`);
  const screen = await render(
    <div style={{ paddingTop: window.innerHeight / 2 }}>
      <Select dropdownElementProps={{ style: { maxHeight: 2000 } }}>
        {numbers.map((number) => (
          <Select.Item key={number} id={number}>
            {number}
          </Select.Item>
        ))}
      </Select>
    </div>,
  );

  await screen.getByTestId('selected-item-container').click();

  const { list } = await measure(screen);
  expect(list?.top).toBeGreaterThanOrEqual(0);
  expect(list?.bottom).toBeLessThanOrEqual(window.innerHeight);
});

test('a double click tells an owner who answers late of one choice', async () => {
  const screen = await render(<CountrySelect onChange={onChange} />);
  await screen.getByText('Choose a country').click();
  await screen.getByRole('option', { name: 'France' }).dblClick();
  expect(onChange.mock.calls).toEqual([['France']]);
});

test('Tab right after a choice passes over the list that still fades out', async () => {
  const screen = await render(<CountrySelect initial="France" />);
  await userEvent.tab();
  await userEvent.keyboard('{Enter}{ArrowDown}{Enter}{Tab}');
  await expect.element(screen.getByRole('button', { name: 'Reset' })).toHaveFocus();
});

async function measure(screen: RenderResult) {
  const options = screen.getByRole('listbox');
  await expect.element(options).toBeVisible();
  return {
    list: options.element().parentElement?.getBoundingClientRect(),
    trigger: screen.getByTestId('selected-item-container').element().getBoundingClientRect(),
  };
}
