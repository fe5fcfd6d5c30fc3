type Dated = { createdAt: string };

/** Compares times, not texts: the service and this program write them in different forms. */
export const newestFirst = (first: Dated, second: Dated) => Date.parse(second.createdAt) - Date.parse(first.createdAt);

export const isOlder = (message: Dated, other: Dated) => newestFirst(message, other) > 0;
