import type {
  AddedBreadcrumb,
  CapturedException,
  CapturedMessage,
  LogEntry,
  Reporter,
  ReporterSettings,
} from './reporter.ts';

/** Becomes the reporter once it has loaded, so that what is reported before that is not lost. */
let loading: Promise<Reporter | undefined> | undefined;

const whenIdle = () => new Promise<void>((resolve) => requestIdleCallback(() => resolve(), { timeout: 3000 }));

async function loadReporter(settings: ReporterSettings): Promise<Reporter | undefined> {
  try {
    await whenIdle();
    const { startReporter } = await import('./reporter.ts');
    return startReporter(settings);
  } catch {
    return undefined;
  }
}

function report(use: (reporter: Reporter) => void): void {
  void loading?.then((reporter) => reporter && use(reporter));
}

/** The one way to the error-reporting service. Without an endpoint in the settings every call does nothing. */
export const sentryService = {
  /** To be called once, before anything is reported. The reporter itself loads after the first paint. */
  init(settings: ReporterSettings): void {
    if (settings.endpoint) loading ??= loadReporter(settings);
  },

  captureException({ error, ...details }: Omit<CapturedException, 'error'> & { error: unknown }): void {
    const exception = error instanceof Error ? error : new Error(String(error));
    report((reporter) => reporter.captureException({ ...details, error: exception }));
  },

  captureMessage(message: CapturedMessage): void {
    report((reporter) => reporter.captureMessage(message));
  },

  addBreadcrumb(breadcrumb: AddedBreadcrumb): void {
    const timestamp = Date.now() / 1000;
    report((reporter) => reporter.addBreadcrumb({ level: 'log', category: 'breadcrumb', timestamp, ...breadcrumb }));
  },

  log({ level = 'info', ...entry }: Omit<LogEntry, 'level'> & Partial<LogEntry>): void {
    report((reporter) => reporter.log({ ...entry, level }));
  },

  /** Names the user in later reports by the id alone; without one, nobody. */
  setUser(id?: string): void {
    report((reporter) => reporter.setUser(id));
  },
};

export type SentryService = typeof sentryService;
