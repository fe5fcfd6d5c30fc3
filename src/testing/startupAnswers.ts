/** The least that the service can answer to a request of the start-up: a user who has nothing yet. */
export function getStartupAnswer(url: string, userId: string): unknown {
  if (url.endsWith('get-user')) return { userId, email: `${userId}@zelvo.example` };
  if (url.endsWith('renew-auth-key')) return { key: 'key', userDeviceId: 'device' };
  if (url.endsWith('retrieve-blocked-numbers')) return [];
  return { devices: [], categories: [], supported: [], data: [] };
}
