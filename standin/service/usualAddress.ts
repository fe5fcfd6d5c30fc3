/** The address at which a built page asks the local service, unless its settings name another. */
export const USUAL_ORIGIN = 'http://127.0.0.1:4780';

/** The flag that makes Chromium send what is meant for the usual address to this service. */
export const redirectUsualOrigin = (service: { origin: string }) =>
  `--host-resolver-rules=MAP ${new URL(USUAL_ORIGIN).host} ${new URL(service.origin).host}`;
