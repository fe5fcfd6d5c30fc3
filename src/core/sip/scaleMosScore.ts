import { SIP_CONSTANTS } from './constants.ts';

/** The service rates calls from 0 to 5. */
export const scaleMosScore = (score: number) => Math.round((score * 5 * 100) / SIP_CONSTANTS.CALL_MOS.SCORE_MAX) / 100;
