/**
 * A figure of `npm run bench`. Each file of this folder exports a list of them by default; what they share is prepared
 * once, when the file loads.
 */
export interface Measure {
  name: string;
  unit: string;
  /** How often it is taken, for the median. */
  runs?: number;
  run: (program: { pageFolder: string }) => number | Promise<number>;
}
