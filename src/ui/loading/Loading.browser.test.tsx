import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Loading } from './Loading.tsx';

const turns = () => [...document.querySelectorAll('circle')].map((circle) => circle.getAnimations()[0] as Animation);

test('a second spinner turns in step with the first', async () => {
  const screen = await render(<Loading key="first" />);
  const [first] = turns();
  if (first) first.currentTime = 500;

  await screen.rerender([<Loading key="first" />, <Loading key="second" />]);
  const [leader, follower] = turns();
  await leader?.ready;
  expect(leader?.currentTime).toBeGreaterThanOrEqual(500);
  expect(follower?.currentTime).toBeCloseTo(Number(leader?.currentTime));
});

test('two spinners that appear together turn in step, even if the first starts a few frames sooner', async () => {
  const startFirst = () => {
    const [first] = turns();
    if (first) first.startTime = 0;
  };
  await render(
    <div ref={startFirst}>
      <Loading />
      <Loading />
    </div>,
  );
  const [leader, follower] = turns();
  await leader?.ready;
  expect([leader?.startTime, follower?.startTime]).toEqual([0, 0]);
});

test('a spinner that appears alone goes on where the last one stopped', async () => {
  const screen = await render(<Loading key="list" />);
  const [last] = turns();
  if (last) last.currentTime = 100_700;

  await screen.rerender(<p>Loaded</p>);
  await screen.rerender(<Loading key="details" />);
  expect(turns()[0]?.currentTime).toBeGreaterThanOrEqual(100_700);
});
