import address from './emergency-calls-warning.png';

/** A phone with a warning sign. */
export const emergencyCallsWarningImage: string = address;
