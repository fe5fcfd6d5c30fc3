/*
 * Drives the autocomplete in a real browser through a small form that owns the text and filters
 * the addresses. One test chooses a suggestion by keyboard, the other searches in vain and clears
 * the field. The mocks are shared by the tests and cleared after each.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Autocomplete } from './Autocomplete.tsx';

/**
 * The hidden entry lies between two visible ones, so that arrow keys have something to skip.
 */
const ADDRESSES = [
  { id: '1', primaryText: '12 rue de la Paix', secondaryText: 'Paris' },
  { id: '2', primaryText: '12 rue Cachée', secondaryText: 'Nantes', isHidden: true },
  { id: '3', primaryText: '12 rue de la Gare', secondaryText: 'Lille' },
];
const onOptionClick = vi.fn();
const onSubmit = vi.fn();
afterEach(() => vi.clearAllMocks());

/**
 * Does the owner's part: the autocomplete never stores the text itself, so a choice shows only
 * because `setAddress` is called here.
 */
function AddressForm() {
  const [address, setAddress] = useState('');
  return (
    <form onSubmit={onSubmit}>
      <Autocomplete
        value={address}
        onChange={(event) => setAddress(event.target.value)}
        options={ADDRESSES.filter(({ primaryText }) => address !== '' && primaryText.includes(address))}
        onOptionClick={(option) => {
          onOptionClick(option);
          setAddress(`${option.primaryText}, ${option.secondaryText}`);
        }}
        noOptionsText="No address found"
        inputProps={{ 'aria-label': 'Address' }}
      />
    </form>
  );
}

test('a suggestion is chosen by keyboard, and the owner writes it into the field', async () => {
  const screen = await render(<AddressForm />);
  const field = screen.getByRole('combobox', { name: 'Address' });

  await field.click();
  await userEvent.keyboard('12 rue');
  await expect.element(screen.getByRole('option', { name: 'Paix' })).toBeVisible();
  // All three addresses contain "12 rue". The first arrow goes to id 1, the second passes the
  // hidden id 2 and lands on id 3.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');

  await expect.element(field).toHaveValue('12 rue de la Gare, Lille');
  await expect.element(field).toHaveFocus();
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
  // Exactly one call, with the option object itself as the only argument.
  expect(onOptionClick.mock.calls).toEqual([[ADDRESSES[2]]]);
  // Enter was pressed inside a form, so this shows that choosing does not submit it as well.
  expect(onSubmit).not.toHaveBeenCalled();
});

test('a field that finds nothing says so, and its clear button empties it', async () => {
  const screen = await render(<AddressForm />);
  const field = screen.getByRole('combobox', { name: 'Address' });
  // An empty field has no clear button yet; `query` looks once, without waiting.
  expect(screen.getByRole('button', { name: 'Clear' }).query()).toBeNull();

  await field.click();
  await userEvent.keyboard('avenue');
  await expect.element(screen.getByText('No address found')).toBeVisible();
  await screen.getByRole('button', { name: 'Clear' }).click();

  await expect.element(field).toHaveValue('');
  // The clicked button vanishes with the text, so the focus has to be put back on the field.
  await expect.element(field).toHaveFocus();
});
