/*
 * Configures the Sentry client and wraps it in the operations that the program reports through.
 * Error events are tagged from their failed response and then redacted, while spans are only
 * redacted. Logs also depend on a flag, which starts loading together with the client.
 */
import * as Sentry from '@sentry/react';
import { addResponseTags } from './addResponseTags.ts';
import { areLogsEnabled, loadLogsFlag } from './logsFlag.ts';
import { redactSecrets } from './redactSecrets.ts';

export type ReporterSettings = {
  endpoint: string;
  version: string;
  /** The key that the build stamps into our modules. */
  applicationKey: string;
  /**
   * With an empty address nothing is fetched and the flag stays false.
   */
  logsFlagUrl: string;
};

export type CapturedException = {
  error: Error;
  scope?: { scopeKey?: string; scopeValue?: string };
  extras?: Record<string, unknown>;
  fingerprint?: string[];
  /** How the error came to us, when nothing of ours caught it. */
  mechanism?: { type: string; handled: boolean };
};

export type CapturedMessage = {
  message: string;
  level: Sentry.SeverityLevel;
  tags?: Record<string, string | number | undefined>;
  fingerprint?: string[];
};

export type AddedBreadcrumb = Sentry.Breadcrumb;

export type LogEntry = {
  message: string;
  level: 'debug' | 'info' | 'warn' | 'error';
  data?: Record<string, unknown>;
};

/** Starts the reporting client, and gives the operations on it. */
export function startReporter({ endpoint, version, applicationKey, logsFlagUrl }: ReporterSettings) {
  // Not awaited, so a slow flag service does not delay the client. Until it answers, the flag is
  // false.
  void loadLogsFlag(logsFlagUrl);

  Sentry.init({
    dsn: endpoint,
    environment: 'production',
    release: `desktop-b2b@${version}`,
    initialScope: { tags: { app: 'desktop' } },
    integrations: [
      Sentry.browserTracingIntegration(),
      // Rejections that nobody handled are reported by the program itself.
      Sentry.globalHandlersIntegration({ onerror: true, onunhandledrejection: false }),
      Sentry.thirdPartyErrorFilterIntegration({
        filterKeys: [applicationKey],
        behaviour: 'apply-tag-if-contains-third-party-frames',
      }),
      Sentry.httpClientIntegration({ failedRequestStatusCodes: [400, [402, 599]] }),
    ],
    normalizeDepth: 10,
    tracesSampleRate: 0.5,
    dataCollection: { cookies: false, httpBodies: [] },
    // Redaction runs last so that it also covers the tags that were just added.
    beforeSend: (event) => redactSecrets(addResponseTags(event)),
    beforeSendSpan: redactSecrets,
    // Returning null drops the log. The flag is read anew for each log, so an answer that arrives
    // late counts from then on.
    beforeSendLog: (log) => (areLogsEnabled() ? redactSecrets(log) : null),
  });

  return {
    captureException({
      error,
      scope: { scopeKey, scopeValue } = {},
      extras,
      fingerprint = [],
      mechanism,
    }: CapturedException) {
      const hint = mechanism && { mechanism };
      // A tag needs both parts: SIP with Busy gives { SIP: 'Busy' }, while a key with an empty
      // value gives none.
      const tag = scopeKey && scopeValue ? { [scopeKey]: scopeValue } : undefined;
      if (!tag && !extras && fingerprint.length === 0) {
        Sentry.captureException(error, hint);
        return;
      }
      // The scope lasts for this callback alone, so extras, tag and fingerprint do not stick to
      // later reports.
      Sentry.withScope((scope) => {
        scope.setLevel('error');
        if (extras) scope.setExtras(extras);
        if (tag) scope.setTags(tag);
        // An empty list is not set, which leaves the grouping to Sentry's default.
        if (fingerprint.length > 0) scope.setFingerprint(fingerprint);
        Sentry.captureException(error, hint);
      });
    },

    captureMessage({ message, ...context }: CapturedMessage) {
      Sentry.captureMessage(message, context);
    },

    addBreadcrumb(breadcrumb: AddedBreadcrumb) {
      Sentry.addBreadcrumb(breadcrumb);
    },

    // The level is also the name of the logger's method: 'warn' calls Sentry.logger.warn.
    log({ message, level, data }: LogEntry) {
      Sentry.logger[level](message, data);
    },

    // Null clears the user, so reports after a sign-out no longer carry the earlier id.
    setUser(id: string | undefined) {
      Sentry.setUser(id ? { id } : null);
    },
  };
}

export type Reporter = ReturnType<typeof startReporter>;
