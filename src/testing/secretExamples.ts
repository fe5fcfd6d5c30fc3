/** What a report holds, and what may leave the machine of it. The host and the page each have a reporter of their own. */
export const SECRET_EXAMPLES: { sent: object; kept: object }[] = [
  {
    sent: { message: "ERR_FAILED loading 'zelvo://app/login?ca-token=abc&from=mail'" },
    kept: { message: "ERR_FAILED loading 'zelvo://app/login?ca-token=[removed]&from=mail'" },
  },
  { sent: { query_string: 'token=abc' }, kept: { query_string: 'token=[removed]' } },
  {
    sent: { url: '/v2/subscribe/key/channel/0?tt=1&auth=abc' },
    kept: { url: '/v2/subscribe/key/channel/0?tt=1&auth=[removed]' },
  },
  {
    sent: { urls: ['/file?X-Credential=abc&X-Signature=abc', 'see /checkout/success?cko-session-id=sid_1#x'] },
    kept: {
      urls: ['/file?X-Credential=[removed]&X-Signature=[removed]', 'see /checkout/success?cko-session-id=[removed]#x'],
    },
  },
  {
    sent: { headers: { AUTHORIZATION: 'Basic abc', 'X-Instance-Id': 'abc', 'set-cookie': 'abc', Accept: '*/*' } },
    kept: {
      headers: { AUTHORIZATION: '[removed]', 'X-Instance-Id': '[removed]', 'set-cookie': '[removed]', Accept: '*/*' },
    },
  },
  {
    sent: { breadcrumbs: [{ data: { arguments: [{ parameters: { 'ca-token': 'abc', dial: '123' } }] } }] },
    kept: { breadcrumbs: [{ data: { arguments: [{ parameters: { 'ca-token': '[removed]', dial: '123' } }] } }] },
  },
  {
    sent: { cookies: { a: 'b' }, accessToken: 'abc', sipSecret: 'abc', message: 'token expired' },
    kept: { cookies: '[removed]', accessToken: '[removed]', sipSecret: '[removed]', message: 'token expired' },
  },
];
