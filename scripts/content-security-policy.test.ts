import { expect, test } from 'vitest';
import { formatContentSecurityPolicy } from './content-security-policy.mjs';

test('the policy allows the origins of the scripts in the settings, and of no other address', () => {
  const policy = formatContentSecurityPolicy({
    VITE_API_ORIGIN: 'https://api.example',
    VITE_CAPTCHA_SCRIPT_URL: 'https://check.example/api.js?v=3',
    VITE_GUIDANCE_SCRIPT_URL: '',
    VITE_FURTHER_SCRIPT_ORIGINS: 'https://check.example, https://static.example:8443',
  });
  expect(policy).toBe(
    "script-src 'self' 'wasm-unsafe-eval' https://check.example https://static.example:8443; object-src 'none'; base-uri 'none'",
  );
});

test('the payment scripts may come from the local service, on whichever port it runs', () => {
  const policy = formatContentSecurityPolicy({ VITE_LOCAL_SERVICE_ORIGIN: 'http://127.0.0.1:5123' });
  expect(policy).toContain("'wasm-unsafe-eval' http://127.0.0.1:5123;");
});

test.each(['https://*.example', "'unsafe-inline'", 'data:'])('%s stops the build', (origin) => {
  expect(() => formatContentSecurityPolicy({ VITE_FURTHER_SCRIPT_ORIGINS: origin })).toThrow(origin);
});
