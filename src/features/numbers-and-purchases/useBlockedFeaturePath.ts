import { useLocation } from 'react-router';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';

export type FeatureBlockType = 'CALLS' | 'MESSAGES' | 'VOICEMAILS' | 'CONTACTS';

const FEATURES_BY_PATH = new Map<string, FeatureBlockType>([
  [AppRoute.CALLS, 'CALLS'],
  [AppRoute.MESSAGES, 'MESSAGES'],
  [AppRoute.VOICEMAILS, 'VOICEMAILS'],
  [AppRoute.CONTACTS, 'CONTACTS'],
]);

/** Tells whether the account may use the communication page at the current path. */
export function useBlockedFeaturePath() {
  const feature = FEATURES_BY_PATH.get(useLocation().pathname);
  const isKycBlocked = useAppSelector(selectIsKycBlocked);
  const { hasCategories, isUserPremium, isUserB2B, isUserStarter } = useUserCapabilities();
  const lacksNumber = !hasCategories && (isUserPremium || isUserB2B) && feature !== 'CONTACTS';

  return {
    featureBlockFeatureType: feature,
    isCurrentPathBlocked: feature !== undefined && (isKycBlocked || lacksNumber || isUserStarter),
  };
}
