import { type ReactNode, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Checkbox } from './checkbox/Checkbox.tsx';

const onPress = vi.fn();
beforeEach(() => {
  onPress.mockReset();
});

/** Each press is told, and removes the first row, so that the next one moves up to its place. */
function Queue({ names }: { names: string[] }) {
  const [waiting, setWaiting] = useState(names);
  return waiting.map((name) => (
    <button
      key={name}
      type="button"
      style={{ display: 'block' }}
      onClick={() => {
        onPress(name);
        setWaiting(waiting.slice(1));
      }}
    >
      {name}
    </button>
  ));
}

function Counter() {
  const [count, setCount] = useState(0);
  return (
    <button type="button" aria-label="More" onClick={() => setCount(count + 1)}>
      <span key={count}>{count}</span>
    </button>
  );
}

function HoldButton() {
  const [isHeld, setIsHeld] = useState(false);
  return (
    <button type="button" aria-label={isHeld ? 'Resume' : 'Hold'} onClick={() => setIsHeld(!isHeld)}>
      Call
    </button>
  );
}

/** Covers the field below until it is pressed. */
function Cover({ children }: { children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <div style={{ position: 'relative' }}>
      {children}
      {isOpen && (
        <button type="button" style={{ position: 'absolute', inset: 0 }} onClick={() => setIsOpen(false)}>
          Uncover
        </button>
      )}
    </div>
  );
}

/** The first press enables it, and its click then counts. */
function LateButton() {
  const [isReady, setIsReady] = useState(false);
  return (
    <div onPointerUp={() => setIsReady(true)}>
      <button type="button" disabled={!isReady} onClick={onPress}>
        Call
      </button>
    </div>
  );
}

test('the second click of a double click does not press what has moved under the pointer', async () => {
  await render(<Queue names={['Ann', 'Ben', 'Cem', 'Dan']} />);
  await page.getByText('Ann').dblClick();
  expect(onPress.mock.calls).toEqual([['Ann']]);

  await page.getByText('Ben').click();
  await page.getByText('Cem').click();
  expect(onPress.mock.calls).toEqual([['Ann'], ['Ben'], ['Cem']]);
});

test('in a long row of clicks, each control that had half a second to be seen is pressed', async () => {
  await render(<Queue names={['Ann', 'Ben', 'Cem', 'Dan']} />);
  await userEvent.tripleClick(page.getByText('Ann'), { delay: 150 });
  expect(onPress.mock.calls).toEqual([['Ann'], ['Ben']]);
});

test('nor does it move the focus into a field, tick a box or send a form below', async () => {
  await render(
    <>
      <Cover>
        <input aria-label="Name" />
      </Cover>
      <Cover>
        <Checkbox>Agreed</Checkbox>
      </Cover>
      <form onSubmit={onPress}>
        <Cover>
          <button type="submit">Send</button>
        </Cover>
      </form>
    </>,
  );
  for (let covered = 3; covered > 0; covered -= 1) await page.getByText('Uncover').first().dblClick();
  await expect.element(page.getByText('Uncover')).not.toBeInTheDocument();

  await expect.element(page.getByRole('textbox')).not.toHaveFocus();
  await expect.element(page.getByRole('checkbox')).not.toBeChecked();
  expect(onPress).not.toHaveBeenCalled();

  await page.getByText('Agreed').click();
  await expect.element(page.getByRole('checkbox')).toBeChecked();
});

test('a double click on one control counts twice, also when its icon changes or a label stands for it', async () => {
  await render(
    <>
      <Counter />
      <Checkbox onChange={onPress}>Sound</Checkbox>
      <p>Several words</p>
    </>,
  );
  await page.getByRole('button', { name: 'More' }).dblClick();
  await expect.element(page.getByRole('button', { name: 'More' })).toHaveTextContent('2');

  await page.getByText('Sound').dblClick();
  expect(onPress).toHaveBeenCalledTimes(2);

  await page.getByText('Several words').dblClick({ position: { x: 5, y: 5 } });
  expect(getSelection()?.toString().trim()).toBe('Several');
});

test('the second click of a double click does not undo the first one where the button has changed its name', async () => {
  await render(<HoldButton />);
  await page.getByRole('button', { name: 'Hold' }).dblClick();
  await page.getByRole('button', { name: 'Resume' }).dblClick();
  await expect.element(page.getByRole('button', { name: 'Hold' })).toBeVisible();

  // After a moment, the user has seen the new name.
  await page.getByRole('button', { name: 'Hold' }).dblClick({ delay: 150 });
  await expect.element(page.getByRole('button', { name: 'Hold' })).toBeVisible();
});

test('a press on a button that is still disabled does not make the next one a stray', async () => {
  await render(
    <>
      <h1>Earlier</h1>
      <LateButton />
    </>,
  );
  await page.getByText('Earlier').click();
  await page.getByText('Call').dblClick({ force: true });
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a held key presses once, quick ones each count, and in a text a held one goes on typing', async () => {
  await render(
    <>
      <Counter />
      <textarea aria-label="Note" />
    </>,
  );
  await userEvent.tab();
  await userEvent.keyboard('{Enter>4/}');
  await expect.element(page.getByRole('button')).toHaveTextContent('1');
  await userEvent.keyboard('{Enter}{Enter}');
  await expect.element(page.getByRole('button')).toHaveTextContent('3');

  await userEvent.tab();
  await userEvent.keyboard('a{Enter>3/}b{ >2/}c');
  await expect.element(page.getByRole('textbox')).toHaveValue('a\n\n\nb  c');
});
