import { app } from 'electron';
import { START_URL } from './settings.ts';

/** The server of the page under development. A packaged program ignores it: that page would get the bridge. */
export const getDevServerUrl = (): string | undefined => (app.isPackaged ? undefined : process.env.DEV_SERVER_URL);

export const getStartUrl = (): string => getDevServerUrl() || START_URL;

/** Compares scheme and host, because Node gives every address of a custom scheme the same origin, "null". */
export function isOwnAddress(address = ''): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, host } = new URL(address);
  const own = new URL(getStartUrl());
  return own.protocol === protocol && own.host === host;
}
