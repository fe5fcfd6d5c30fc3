import { loadPhoneNumberTables } from '#core/phone/phoneNumbers.ts';

// The program loads them when a user signs in, which most tests and benchmarks skip.
await loadPhoneNumberTables();
