/*
 * Drives the dropdowns in a real browser by keyboard and pointer, and checks texts, focus and
 * whether the list is in the document. `TypeField` holds the choice for the tests of the type
 * dropdown, while the others render an option row or an `InputSelect` directly. Assertions made
 * with `expect.element` are retried until they hold, so they bridge the render that follows a key
 * or a click. Plain `expect` calls read once and depend on the awaited step before them.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { PlanStatus } from '#core/categories/types.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { DropdownCategoryOption } from './DropdownCategoryOption.tsx';
import { DropdownPhoneType } from './DropdownPhoneType.tsx';
import { InputSelect } from './InputSelect.tsx';
import { InputSelectItem } from './InputSelectItem.tsx';

/**
 * Keeps the choice as a parent would, so that the button's text follows a pick. The tests find the
 * button by its test id, because its text changes.
 */
function TypeField() {
  const [type, setType] = useState('Mobile');
  return <DropdownPhoneType selectedValue={type} onSelect={setType} propTestIds={{ button: 'type' }} />;
}

test('a type is chosen by keyboard, in the language of the user', async () => {
  const screen = await renderApp(<TypeField />, { language: 'FR' });
  const field = screen.getByTestId('type');

  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  // Opening moves the focus to the chosen row. The test waits for that, since the options are read
  // only once below and the arrow keys must start from this row.
  await expect.element(screen.getByRole('option', { name: 'Mobile' })).toHaveFocus();
  expect(
    screen
      .getByRole('option')
      .elements()
      .map((option) => option.textContent),
  ).toEqual(['Mobile', 'Principal', 'Maison', 'Travail', 'Autre']);
  // Two steps down from 'Mobile' pass 'Principal' and reach 'Maison', the third option.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');

  await expect.element(field).toHaveTextContent('Maison');
  await expect.element(field).toHaveFocus();
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
});

test('the list lies under its field, as wide, and closes on a press elsewhere or Escape', async () => {
  const screen = await renderApp(
    <>
      <input aria-label="Name" />
      <div style={{ width: 180, margin: '40px 100px' }}>
        <TypeField />
      </div>
    </>,
  );
  const field = screen.getByTestId('type');
  // A locator is resolved at each use, so it can be made before the list exists.
  const list = screen.getByRole('listbox');

  await field.click();
  const { left, bottom } = field.element().getBoundingClientRect();
  // The left edge and the width must match exactly, 180 being the width of the wrapper. The top
  // may differ by less than half a pixel from 3 px below the button, which is the default offset
  // of `useDropdownPopover`.
  expect(list.element().getBoundingClientRect()).toMatchObject({
    left,
    width: 180,
    top: expect.closeTo(bottom + 3, 0),
  });
  await userEvent.keyboard('{Escape}');
  await expect.element(list).not.toBeInTheDocument();
  await expect.element(field).toHaveFocus();

  // The list is opened again because Escape has closed it. After a press on another field the
  // focus must end there, not on the button as it does after Escape.
  await field.click();
  await screen.getByLabelText('Name').click();
  await expect.element(list).not.toBeInTheDocument();
  await expect.element(screen.getByLabelText('Name')).toHaveFocus();
});

test('a list closes when the focus goes on, and Enter is for the next field again', async () => {
  const onSubmit = vi.fn();
  const screen = await renderApp(
    <>
      <TypeField />
      <button type="button" onClick={onSubmit}>
        Save
      </button>
    </>,
  );
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  await expect.element(screen.getByRole('option', { name: 'Mobile' })).toHaveFocus();
  await userEvent.tab();
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
  // With the list gone, Enter must press the Save button that Tab has reached. A key handler left
  // behind by the list could swallow it.
  await userEvent.keyboard('{Enter}');
  expect(onSubmit).toHaveBeenCalledOnce();
});

// An expired plan shows 'Expired' even though the number is also inactive, an inactive number with
// a valid purchase shows 'OFF', and a cancelled subscription that is still active shows no badge.
test.each([
  { active: false, planStatus: PlanStatus.EXPIRED, badge: 'Expired' },
  { active: false, planStatus: PlanStatus.PURCHASE_ACTIVE, badge: 'OFF' },
  { active: true, planStatus: PlanStatus.SUBSCRIPTION_CANCELLED, badge: '' },
])('a number with the plan $planStatus, active: $active, shows "$badge"', async ({ active, planStatus, badge }) => {
  const category = {
    name: 'Paris',
    color: '#0f7a5c',
    active,
    virtualPhoneNumber: { number: '33612345678', planStatus },
  };
  const { container } = await renderApp(<DropdownCategoryOption category={category} />);
  // `textContent` joins the parts without spaces, so the first case reads 'Paris+33 6 12 34 56
  // 78Expired'. The exact match also proves that nothing else is shown.
  expect(container.textContent).toBe(`Paris+33 6 12 34 56 78${badge}`);
});

test('the form select knows its own options', async () => {
  const onChange = vi.fn();
  const screen = await renderApp(
    <InputSelect selected="EN" onChange={onChange}>
      <InputSelectItem id="EN">English</InputSelectItem>
      <InputSelectItem id="FR">Français</InputSelectItem>
    </InputSelect>,
  );
  await screen.getByRole('button', { name: 'English' }).click();
  await screen.getByRole('option', { name: 'Français' }).click();
  // Comparing the whole call list checks that there was one call and that the id was its only
  // argument.
  expect(onChange.mock.calls).toEqual([['FR']]);
});

// Covers the keys besides the main Enter key that choose a row. Two steps down from 'Mobile' reach
// 'Home', the third option, which the French test knows as 'Maison'.
test.each(['[Space]', '{NumpadEnter}'])('%s chooses the focused type', async (key) => {
  const screen = await renderApp(<TypeField />);
  await screen.getByTestId('type').click();
  await userEvent.keyboard(`{ArrowDown}{ArrowDown}${key}`);
  await expect.element(screen.getByTestId('type')).toHaveTextContent('Home');
  await expect.element(screen.getByRole('listbox')).not.toBeInTheDocument();
});
