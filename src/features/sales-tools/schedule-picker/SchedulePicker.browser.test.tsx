/*
 * Tests the schedule picker in a real browser, inside a dialog, by typing, clicking and using the
 * keyboard. A small host component holds the date and time and prints them in a paragraph, which
 * the tests read to see what the picker reported. The clock is set to 14 March 2031, 10:30, before
 * each test, and the expected limits follow from that day.
 */
import axe from 'axe-core';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { Language } from '#core/intl.ts';
import { formatTaskDate } from '#core/tasks/schedule.ts';
import { listSeriousFaults } from '#testing/accessibility.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { SchedulePicker } from './SchedulePicker.tsx';

const dateField = page.getByRole('textbox', { name: 'Date' });
const calendarButton = page.getByTestId('tasks-date-time-picker-date-trigger');
const wheelsButton = page.getByTestId('tasks-date-time-picker-time-trigger');
const wheel = (name: string) => page.getByRole('spinbutton', { name, exact: true });
/**
 * The text is polled because a change reaches the page only after a new render.
 */
const expectValues = (text: string) => expect.poll(() => page.getByTestId('values').element().textContent).toBe(text);

function Dialog({ onClose }: { onClose: () => void }) {
  // Months count from 0, so this is 20 March, six days after the set date. The time below has hour
  // 0, from which a single step up must wrap round to 23.
  const [date, setDate] = useState<Date | null>(new Date(2031, 2, 20));
  const [time, setTime] = useState('00:04');
  return (
    <Modal isOpen onClose={onClose}>
      <PopupWide aria-label="Task">
        <SchedulePicker date={date} time={time} onDateChange={setDate} onTimeChange={setTime} />
        <p data-testid="values">
          {date ? formatTaskDate(date) : 'no date'} {time}
        </p>
      </PopupWide>
    </Modal>
  );
}

async function renderPicker(language?: Language) {
  const onClose = vi.fn();
  await renderApp(<Dialog onClose={onClose} />, { language });
  return { onClose };
}

beforeEach(() => {
  // Only `Date` is faked. Timers stay real, so debounced and polled code still runs.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2031, 2, 14, 10, 30), shouldAdvanceTime: true });
});

afterEach(() => {
  vi.useRealTimers();
});

// The first two rows are accepted, and the second shows that today still counts. The others are
// refused: yesterday, a 31st of April, a day more than ten years ahead, and a year of two digits.
// Because each row starts from 20 March, "no date" also proves that the earlier choice is gone.
test.each([
  { text: '1/4/2031', date: '2031-04-01' },
  { text: '14/03/2031', date: '2031-03-14' },
  { text: '13/03/2031', date: 'no date' },
  { text: '31/04/2031', date: 'no date' },
  { text: '15/03/2041', date: 'no date' },
  { text: '21/03/20', date: 'no date' },
])('on 14 March 2031, typing $text over an earlier choice leaves $date', async ({ text, date }) => {
  await renderPicker();
  await dateField.fill(text);
  // Leaving the field is needed, as the error does not show during typing.
  await userEvent.tab();
  await expectValues(`${date} 00:04`);
  expect(dateField.element().getAttribute('aria-invalid') === 'true').toBe(date === 'no date');
});

test('the wheels turn by keyboard past their ends, and only "Set" changes the time', async () => {
  await renderPicker();
  await wheelsButton.click();
  await expect.element(wheel('Hour')).toHaveFocus();
  // This turns the hour from 0 to 1, and Cancel must throw that away.
  await userEvent.keyboard('{ArrowDown}');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expectValues('2031-03-20 00:04');

  await wheelsButton.click();
  await expect.element(wheel('Hour')).toHaveFocus();
  // From 00:04 again, the hour goes up from 0 to 23 and the minute down the wheel from 4 to 5. The
  // last Tab reaches the button that sets the time, which gives 23:05.
  await userEvent.keyboard('{ArrowUp}{Tab}{ArrowDown}{Tab}{Enter}');
  await expectValues('2031-03-20 23:05');
  await expect.element(wheelsButton).toHaveFocus();
});

test.each([
  { panel: 'calendar', button: calendarButton },
  { panel: 'wheels', button: wheelsButton },
])('Escape closes the $panel first, and the dialog only the second time', async ({ button }) => {
  const { onClose } = await renderPicker();
  await button.click();
  // Once the button has lost the focus, the panel is open and has taken it. An earlier Escape
  // could reach the dialog instead.
  await expect.element(button).not.toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(button).toHaveFocus();
  expect(onClose).not.toHaveBeenCalled();

  await userEvent.keyboard('{Escape}');
  expect(onClose).toHaveBeenCalledOnce();
});

test('the calendar speaks French, offers no past day, and is used by keyboard', async () => {
  await renderPicker('FR');
  await calendarButton.click();
  await expect.element(page.getByRole('gridcell', { name: /jeudi 20 mars 2031/ })).toHaveFocus();
  await expect.element(page.getByRole('gridcell', { name: /13 mars/ })).toHaveAttribute('aria-disabled', 'true');
  await expect.poll(async () => listSeriousFaults((await axe.run('#datepicker-portal')).violations)).toEqual([]);

  // Arrow down moves one week ahead, from 20 to 27 March, and Enter picks that day.
  await userEvent.keyboard('{ArrowDown}{Enter}');
  await expectValues('2031-03-27 00:04');
});
