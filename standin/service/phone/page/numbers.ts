/*
 * Formats numbers for display, adding a missing plus; one that cannot be parsed stays unchanged.
 */
import { parsePhoneNumberFromString } from 'libphonenumber-js/min';

export const formatNumber = (number: string) =>
  parsePhoneNumberFromString(number.startsWith('+') ? number : `+${number}`)?.formatInternational() ?? number;

export const FIRST_USER_NUMBER = '+33 7 57 59 00 01';
