import { expect, test } from 'vitest';
import { withoutSecrets } from './secrets.ts';

test('a report keeps what happened and loses what would open the account', () => {
  const report = {
    message: "ERR_FAILED loading 'zelvo://app/login?ca-token=abc&from=mail'",
    breadcrumbs: [
      { data: { arguments: [{ parameters: { 'ca-token': 'abc', dial: '123' } }], url: 'https://a/?token=x#y' } },
    ],
    request: {
      headers: { Authorization: 'Bearer abc', 'X-Instance-Id': 'abc', Accept: '*/*' },
      cookies: { id: 'abc' },
    },
  };
  expect(withoutSecrets(report)).toEqual({
    message: "ERR_FAILED loading 'zelvo://app/login?ca-token=[removed]&from=mail'",
    breadcrumbs: [
      {
        data: {
          arguments: [{ parameters: { 'ca-token': '[removed]', dial: '123' } }],
          url: 'https://a/?token=[removed]#y',
        },
      },
    ],
    request: {
      headers: { Authorization: '[removed]', 'X-Instance-Id': '[removed]', Accept: '*/*' },
      cookies: '[removed]',
    },
  });
});
