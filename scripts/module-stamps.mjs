import { sentryVitePlugin } from '@sentry/vite-plugin';

/**
 * Stamps the files of the page with the application's key, by which the error reporter tells their errors from those of
 * foreign scripts. Nothing is sent anywhere.
 * @returns {import('vite').PluginOption}
 */
export const moduleStamps = (/** @type {string} */ applicationKey) => [
  sentryVitePlugin({
    applicationKey,
    telemetry: false,
    silent: true,
    sourcemaps: { disable: true },
    release: { inject: false, create: false, finalize: false },
  }),
  {
    // A stamp learns its file's address from a stack trace. To write that trace, the browser parses the whole file a
    // second time, which delays the start. This gives the stamp the same line for nothing.
    name: 'module-stamps-without-stack-traces',
    renderChunk: (code) => code.replaceAll('(new e.Error).stack', '"    at " + import.meta.url + ":1:1"'),
  },
];
