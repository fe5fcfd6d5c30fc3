import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { renderHook } from 'vitest-browser-react';
import { useScreenSize } from './useScreenSize.ts';

test('the size follows the window', async () => {
  await page.viewport(1200, 800);
  const { result } = await renderHook(() => useScreenSize());
  expect(result.current).toEqual({ isMobile: false, isTablet: false });

  await page.viewport(1023, 800);
  await expect.poll(() => result.current).toEqual({ isMobile: false, isTablet: true });

  await page.viewport(767, 800);
  await expect.poll(() => result.current).toEqual({ isMobile: true, isTablet: true });
});

test('a zoomed desktop window is no phone', async () => {
  vi.stubGlobal('desktopBridge', {});
  onTestFinished(() => void vi.unstubAllGlobals());
  await page.viewport(730, 450);
  const { result } = await renderHook(() => useScreenSize());
  expect(result.current.isMobile).toBe(false);
});
