import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { PhotoInputCommon } from './PhotoInputCommon.tsx';

const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
const photo = new File([Uint8Array.from(atob(PIXEL), (byte) => byte.charCodeAt(0))], 'ann.png', { type: 'image/png' });

test('a picked photo shows at once; removed, the same one can be picked again', async () => {
  const onChange = vi.fn();
  const screen = await renderApp(
    <PhotoInputCommon onChange={onChange} propTestIds={{ input: 'file', buttonEdit: 'camera' }} />,
  );
  const pickPhoto = () => userEvent.upload(screen.getByTestId('file'), photo);
  const image = screen.getByTestId('camera');

  await pickPhoto();
  await expect.element(image).toBeVisible();
  expect(onChange.mock.lastCall?.[0][0].name).toBe('ann.png');

  await image.click();
  await screen.getByRole('menuitem', { name: 'Remove photo' }).click();
  await expect.element(image).not.toBeInTheDocument();
  await expect.element(screen.getByRole('menu')).not.toBeInTheDocument();
  await expect.element(screen.getByRole('button', { name: 'Add photo' })).toHaveFocus();
  expect(onChange).toHaveBeenLastCalledWith(null);

  await pickPhoto();
  await expect.element(image).toBeVisible();
  expect(onChange).toHaveBeenCalledTimes(3);
});
