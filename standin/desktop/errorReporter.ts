/*
 * Keeps error reports in memory instead of sending them. Tests can read the options and errors in
 * reporter, and replace its deliver to make flush wait or fail.
 */
import type { ElectronMainOptions } from '@sentry/electron/main';

export const IPCMode = { Classic: 1, Protocol: 2, Both: 3 };

export const reporter = {
  options: {} as Partial<ElectronMainOptions>,
  reported: [] as unknown[],
  /** Time that the reports take to leave. */
  deliver: async (): Promise<void> => {},
};

export function init(options: ElectronMainOptions): void {
  reporter.options = options;
}

export function captureException(error: unknown): void {
  reporter.reported.push(error);
}

export async function flush(): Promise<boolean> {
  await reporter.deliver();
  return true;
}
