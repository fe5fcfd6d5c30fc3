let isReady = false;

export const isShellReady = (): boolean => isReady;

export async function whenShellReady(): Promise<void> {
  // As in the real shell, it is never ready synchronously.
  await new Promise(setImmediate);
  isReady = true;
}

/** The real shell refuses these uses too, so a wrong order at the start shows here. */
export function assertReady(use: string): void {
  if (!isReady) throw new Error(`${use} is only possible after the shell is ready`);
}

export function assertNotReady(use: string): void {
  if (isReady) throw new Error(`${use} is only possible before the shell is ready`);
}
