import { matchRoutes, useLocation } from 'react-router';
import { selectIsKycBlocked } from '#core/categories/kycSelectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';

export type FeatureBlockType = 'CALLS' | 'MESSAGES' | 'VOICEMAILS' | 'CONTACTS';

const FEATURE_ROUTES: { path: string; feature: FeatureBlockType }[] = [
  { path: AppRoute.CALLS, feature: 'CALLS' },
  { path: AppRoute.MESSAGES, feature: 'MESSAGES' },
  { path: AppRoute.VOICEMAILS, feature: 'VOICEMAILS' },
  { path: AppRoute.CONTACTS, feature: 'CONTACTS' },
];

/** Tells whether the account may use the communication page at the current path. */
export function useBlockedFeaturePath() {
  // An address has several spellings, such as "/Calls/", which only the router knows.
  const feature = matchRoutes(FEATURE_ROUTES, useLocation())?.[0]?.route.feature;
  const isKycBlocked = useAppSelector(selectIsKycBlocked);
  const { hasCategories, isUserPremium, isUserB2B, isUserStarter } = useUserCapabilities();
  const lacksNumber = !hasCategories && (isUserPremium || isUserB2B) && feature !== 'CONTACTS';

  return {
    featureBlockFeatureType: feature,
    isCurrentPathBlocked: feature !== undefined && (isKycBlocked || lacksNumber || isUserStarter),
  };
}
