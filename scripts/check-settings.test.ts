import { expect, test } from 'vitest';
import { findSettingsMistake } from './check-settings.mjs';

const API = 'VITE_API_ORIGIN';
const PUSH = 'VITE_PUSH_ORIGIN';
const STUN = 'VITE_STUN_SERVER_URL';

test.each([
  [API, ''],
  [API, 'https://api.example.com'],
  [API, 'HTTPS://API.example.com:8443/phone/v1'],
  [API, 'http://[::1]:4780'],
  [PUSH, 'https://push.example.com/'],
  // In a Windows shell, `set VITE_PUSH_ORIGIN=https://push.example.com && npm start` leaves the space.
  [PUSH, 'https://push.example.com '],
  [STUN, 'stun:stun_1.example.com'],
  [STUN, 'STUN:[2001:db8::1]:3478'],
])('%s can be "%s"', (name, value) => {
  expect(findSettingsMistake({ [name]: value })).toBeUndefined();
});

test.each([
  [API, 'api.example.com'],
  [API, 'https://api.example.com/'],
  [API, 'https://api.example.com '],
  [PUSH, 'push.example.com:443'],
  ['VITE_SIP_SOCKET_SCHEME', 'WSS'],
  [STUN, 'stun.example.com:3478'],
  [STUN, 'stun:one.example.com,stun:two.example.com'],
  [STUN, 'stun:stun.example.com?transport=udp'],
])('%s cannot be "%s"', (name, value) => {
  expect(findSettingsMistake({ VITE_GEO_IP_ORIGIN: 'https://geo.example.com', [name]: value })).toContain(
    `${name} is "${value}"`,
  );
});
