import { asNumber, asText, asTime, type Reader, recordOf, required } from '../../readers.ts';

type Balance = { totalCredits: number; expirationDate?: string };

/** The service sends an amount as a number or as a text, such as "12.50". */
const asDecimal: Reader<number> = (value) => asNumber(asText(value)?.trim() ? Number(value) : value);

export const readBalance = recordOf<Balance>({ totalCredits: required(asDecimal), expirationDate: asTime });
