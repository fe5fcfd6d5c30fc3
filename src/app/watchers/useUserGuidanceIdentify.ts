import { useEffect } from 'react';
import { useLocation } from 'react-router';
import {
  getUserpilotDesktopProperties,
  IS_USER_GUIDANCE_ENABLED,
  userpilotClient,
} from '#core/guidance/userpilotClient.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectUserData } from '#core/user/selectors.ts';
import type { AccountType } from '#core/user/types.ts';
import { trackDesktopAppActive } from './trackDesktopAppActive.ts';

async function identify(userId: string, accountType: AccountType): Promise<void> {
  try {
    await userpilotClient.init();
    const user = { accountType, user: { id: userId } };
    userpilotClient.identifyUser(userId, { ...user, ...getUserpilotDesktopProperties() });
    trackDesktopAppActive(userId);
  } catch {
    // The program works without its guides.
  }
}

/** Tells the guides inside the program who is there, and on which page. */
export function useUserGuidanceIdentify(): void {
  const { userId, accountType } = useAppSelector(selectUserData);
  const location = useLocation();

  useEffect(() => {
    if (IS_USER_GUIDANCE_ENABLED && userId && accountType) void identify(userId, accountType);
  }, [userId, accountType]);

  useEffect(() => {
    if (!IS_USER_GUIDANCE_ENABLED || !userId) return;
    const onFocus = () => trackDesktopAppActive(userId);
    window.addEventListener('focus', onFocus);
    return () => window.removeEventListener('focus', onFocus);
  }, [userId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new place can have guides of its own.
  useEffect(() => {
    if (IS_USER_GUIDANCE_ENABLED && userpilotClient.isAvailable) userpilotClient.reload();
  }, [location]);
}
