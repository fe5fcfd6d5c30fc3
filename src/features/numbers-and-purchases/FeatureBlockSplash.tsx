import type { FeatureBlockType } from './useBlockedFeaturePath.ts';

// TODO: not built yet.
export default function FeatureBlockSplash(_props: { feature: FeatureBlockType }) {
  return null;
}
