/*
 * Checks how the kind of account and the presence of categories together decide on calls, messages
 * and several devices.
 */
import { expect, test } from 'vitest';
import { getUserCapabilities } from './capabilities.ts';

/**
 * This account type is not `PREMIUM`, so full access rests on `b2bUser` alone.
 */
const business = { userId: 'ann', b2bUser: true, accountType: 'ZIVODUZU_1' } as const;
const consumer = { userId: 'ann', b2bUser: false } as const;

// Calls need both categories and a full account, several devices only the latter. The last row has
// `b2bUser: false` and still expects several devices, because without a user id the project
// setting decides.
test.each([
  { who: 'a business', user: business, hasCategories: true, canCall: true, hasDevices: true },
  { who: 'a business without a number', user: business, hasCategories: false, canCall: false, hasDevices: true },
  {
    who: 'a premium consumer',
    user: { ...consumer, accountType: 'PREMIUM' },
    hasCategories: true,
    canCall: true,
    hasDevices: true,
  },
  {
    who: 'a starter',
    user: { ...consumer, accountType: 'STARTER' },
    hasCategories: true,
    canCall: false,
    hasDevices: false,
  },
  {
    who: 'a user not known yet',
    user: { userId: '', b2bUser: false, accountType: 'NO_TYPE' },
    hasCategories: false,
    canCall: false,
    hasDevices: true,
  },
] as const)('$who: calls $canCall, several devices $hasDevices', ({ user, hasCategories, canCall, hasDevices }) => {
  expect(getUserCapabilities(user, hasCategories)).toMatchObject({
    canUserMakeCalls: canCall,
    canUserSendSMS: canCall,
    hasUserMultiDeviceSupport: hasDevices,
  });
});
