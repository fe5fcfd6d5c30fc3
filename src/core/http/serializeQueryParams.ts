/** The query of an address: a list gives its name once for each element, and an absent field gives nothing. */
export function serializeQueryParams(params: object = {}): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    for (const single of Array.isArray(value) ? value : [value]) {
      if (single !== undefined) query.append(name, String(single));
    }
  }
  return query.toString();
}
