import type { Measure } from './measure.ts';
import { startSignedIn } from './window/startProgram.ts';

const FRAME_MS = 1000 / 60;
/** The pointer enters another quarter of an hour with each frame. */
const FRAMES = 96;

/** Draws Sunday from midnight to midnight in the schedule editor, and counts the frames that the page was too late for. */
async function measureDrag(pageFolder: string): Promise<number> {
  const { page, quit } = await startSignedIn(pageFolder);
  const card = page.getByRole('region', { name: 'Accueil' });
  await card.getByRole('button', { name: 'Options' }).click();
  await card.getByRole('button', { name: 'Setup' }).click();
  const firstHour = page.getByTestId('category-scheduling-edit-cell').nth(6);
  await firstHour.hover({ position: { x: 20, y: 2 } });
  await page.mouse.down();

  const dragTimeMs = await firstHour.evaluate(
    (cell, frames) =>
      new Promise<number>((resolve) => {
        let startedAt = 0;
        let count = 0;
        requestAnimationFrame(function drag(time) {
          startedAt ||= time;
          const { x, y, height } = cell.getBoundingClientRect();
          const clientY = y + ((count + 0.5) * (height + 1)) / 4;
          document.dispatchEvent(new MouseEvent('mousemove', { clientX: x + 20, clientY }));
          if (count === frames) resolve(time - startedAt);
          else requestAnimationFrame(drag);
          count += 1;
        });
      }),
    FRAMES,
  );
  await page.getByRole('img', { name: 'Sun 00:00 - 24:00' }).waitFor();
  await quit();
  return Math.round(dragTimeMs / FRAME_MS) - FRAMES;
}

export default [
  {
    name: 'Frames dropped while a whole day is drawn in the week grid',
    unit: `of ${FRAMES}`,
    runs: 3,
    run: ({ pageFolder }) => measureDrag(pageFolder),
  },
] satisfies Measure[];
