let isReady = false;

export const isShellReady = (): boolean => isReady;

export async function whenShellReady(): Promise<void> {
  // Never at once, as in the real shell.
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
