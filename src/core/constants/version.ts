/*
 * Passes on the version that package.json states, as `packageVersion`.
 */
import { version } from '../../../package.json';

export const packageVersion = version;
