import { type CountryCode, getExampleNumber, isSupportedCountry } from 'libphonenumber-js';
import examples from 'libphonenumber-js/examples.mobile.json';
import { type ComponentProps, useRef, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { setNativeInputValue } from '#ui/popover/elements.ts';
import { countryCodes } from '../countries/countryCodes.ts';
import { ContactPhoneNumberField } from './ContactPhoneNumberField.tsx';
import { usePhoneNumberInput } from './usePhoneNumberInput.ts';

const COUNTRIES = [
  { code: 'FR', name: 'France', phoneCode: '33' },
  { code: 'IT', name: 'Italy', phoneCode: '39' },
  { code: 'GB', name: 'United Kingdom', phoneCode: '44' },
];
const onChange = vi.fn();
afterEach(() => vi.clearAllMocks());

function Field(props: Partial<ComponentProps<typeof ContactPhoneNumberField>>) {
  const [number, setNumber] = useState(props.number);
  const report = (reported: string) => {
    onChange(reported);
    setNumber(reported);
  };
  return <ContactPhoneNumberField countryList={COUNTRIES} {...props} number={number} onChange={report} />;
}

async function renderField(props: ComponentProps<typeof Field> = {}) {
  const screen = await renderApp(<Field {...props} />);
  const input = screen.getByPlaceholder('Add phone number');
  return {
    screen,
    input,
    getText: () => (input.element() as HTMLInputElement).value,
    getFlag: () => screen.getByRole('img').element().getAttribute('alt'),
  };
}

test.each([
  { typed: '06 12 34 56 78', shown: '06 12 34 56 78', number: '+33612345678', flag: 'FR' },
  { typed: '+44 20 79 46 09 58', shown: '+44 20 79 46 09 58', number: '+442079460958', flag: 'GB' },
  { typed: '06.12-34x', shown: '061234', number: '+33061234', flag: 'FR' },
  { typed: '+44 20 79 46 09 58{Home}{Delete}', shown: '44 20 79 46 09 58', number: '+33442079460958', flag: 'FR' },
  { typed: '06 12{Backspace}{Backspace}{Backspace}{Backspace}', shown: '0', number: '', flag: 'FR' },
  { typed: '12345678901234567', shown: '1234567890123456', number: '+331234567890123456', flag: 'FR' },
])('$typed reads "$shown" and is reported as "$number"', async ({ typed, shown, number, flag }) => {
  const { input, getText, getFlag } = await renderField();
  await input.click();
  await userEvent.keyboard(typed);
  expect([getText(), onChange.mock.lastCall?.[0], getFlag()]).toEqual([shown, number, `Flag of ${flag}`]);
});

test.each([
  { pasted: ' +33 (0)6-12-34-56-78', number: '+33612345678', flag: 'FR' },
  { pasted: '\u202a+44 20 7946 0958\u202c', number: '+442079460958', flag: 'GB' },
  { pasted: '06 12 34 56 78', number: '+33612345678', flag: 'FR' },
  { pasted: '06\u202f12\u200934\u200756\t78', number: '+33612345678', flag: 'FR' },
  { pasted: 'call 06 12', number: '+33699', flag: 'FR' },
])('"$pasted" pasted over a number gives $number', async ({ pasted, number, flag }) => {
  const { screen, input, getFlag } = await renderField({ number: '+33699' });
  const source = document.createElement('input');
  source.value = pasted;
  screen.container.append(source);
  source.select();
  await userEvent.copy();

  await input.click();
  await userEvent.keyboard('{Control>}a{/Control}');
  await userEvent.paste();

  expect([onChange.mock.lastCall?.[0] ?? '+33699', getFlag()]).toEqual([number, `Flag of ${flag}`]);
});

test('a slip in the middle of the number leaves the caret there', async () => {
  const { input, getText } = await renderField();
  await input.click();
  await userEvent.keyboard('06 12 34 78{ArrowLeft}{ArrowLeft}p5-6 ');
  expect(getText()).toBe('06 12 34 56 78');
  expect(onChange).toHaveBeenLastCalledWith('+33612345678');
});

/** The reading alone: over two hundred whole fields would be slow to draw. */
function BareField({ countryCode }: { countryCode: string }) {
  const ref = useRef<HTMLInputElement>(null);
  const { onChangeHandler } = usePhoneNumberInput({ ref, countryCode, onChange });
  return <input ref={ref} onChange={({ target }) => onChangeHandler(target.value)} />;
}

test('a number is read as it is dialled in each country', async () => {
  const countries = countryCodes.filter((code): code is CountryCode => isSupportedCountry(code));
  const { container } = await renderApp(countries.map((code) => <BareField key={code} countryCode={code} />));
  const inputs = container.querySelectorAll('input');

  const misread = countries.filter((code, index) => {
    const example = getExampleNumber(code, examples);
    setNativeInputValue(inputs[index] as HTMLInputElement, example?.formatNational() ?? '');
    return !example || onChange.mock.lastCall?.[0] !== example.number;
  });
  expect(misread).toEqual([]);
  expect(countries.length).toBeGreaterThan(230);
});

test.each([
  { stored: '0612345678', reported: ['+33612345678'], shown: '+33612345678', flag: 'FR' },
  { stored: '+442079460958', reported: [], shown: '+442079460958', flag: 'GB' },
  // In Germany a number can be so long that this one could be dialled as it is.
  { stored: '33612345678', countryCode: 'DE', reported: ['+33612345678'], shown: '+33612345678', flag: 'FR' },
  { stored: '(646) 228-5218', countryCode: 'GB', reported: [], shown: '(646) 228-5218', flag: 'GB' },
  ...['8', '*123#', '0612345678 poste 12', '+33612345678,123', '3179'].map((stored) => ({
    stored,
    reported: [],
    shown: stored,
    flag: 'FR',
  })),
])('the stored number $stored is shown as "$shown"', async ({ stored, reported, shown, flag, ...user }) => {
  const { getText, getFlag } = await renderField({ number: stored, ...user });
  expect([getText(), getFlag()]).toEqual([shown, `Flag of ${flag}`]);
  expect(onChange.mock.calls.flat()).toEqual(reported);
});

test('another country empties the field, the same one does not, and the typing goes on', async () => {
  const { screen, input, getText, getFlag } = await renderField({ number: '+33612345678' });
  const chooseCountry = async (searched: string) => {
    await screen.getByRole('button', { name: 'Flag of' }).first().click();
    await userEvent.keyboard(`${searched}{ArrowDown}{Enter}`);
    await expect.element(input).toHaveFocus();
  };

  await chooseCountry('33');
  expect([getText(), getFlag()]).toEqual(['+33612345678', 'Flag of FR']);
  await chooseCountry('ital');
  expect([getText(), getFlag(), onChange.mock.lastCall?.[0]]).toEqual(['', 'Flag of IT', '']);

  await userEvent.keyboard('312 345 6789');
  expect(onChange).toHaveBeenLastCalledWith('+393123456789');
});

test('Enter in the search of the countries chooses the only one left, and none of several', async () => {
  const { screen, getText, getFlag } = await renderField({ number: '+33612345678' });
  await screen.getByRole('button', { name: 'Flag of' }).click();
  await userEvent.keyboard('{ArrowDown}{ArrowDown}');
  await screen.getByRole('dialog').getByRole('textbox').click();
  await userEvent.keyboard('{Enter}3{Enter}');
  expect(getText()).toBe('+33612345678');

  await userEvent.keyboard('9{Enter}');
  expect(getFlag()).toBe('Flag of IT');
});
