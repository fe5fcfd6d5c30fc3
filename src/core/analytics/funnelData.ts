import type { PaymentMethodType } from '../billing/credit-cards/types.ts';
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { readStoredJson } from '../storage.ts';
import { isObject } from '../values.ts';

/** Identifies the user in the funnel events. The names and the e-mail address are hashed. */
export type FunnelAnalyticsData = {
  userId?: string;
  userEmail?: string;
  userFirstname?: string;
  userLastname?: string;
  isUserPremium?: boolean;
  paymentMethod?: PaymentMethodType;
};

const KEY = LOCAL_STORAGE_KEYS.FUNNEL_ANALYTICS_DATA;

export function getFunnelAnalyticsData(): FunnelAnalyticsData | undefined {
  const stored = readStoredJson(localStorage, KEY);
  return isObject(stored) ? stored : undefined;
}

export const mergeFunnelAnalyticsData = (data: FunnelAnalyticsData): void =>
  localStorage.setItem(KEY, JSON.stringify({ ...getFunnelAnalyticsData(), ...data }));

export const clearFunnelAnalyticsData = (): void => localStorage.removeItem(KEY);

export async function hashSha256Hex(text = ''): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
