import { InfoBannerAudioPlaybackPermission } from './InfoBannerAudioPlaybackPermission.tsx';
import { InfoBannerBrowserRecommendation } from './InfoBannerBrowserRecommendation.tsx';
import { InfoBannerFreeTrial } from './InfoBannerFreeTrial.tsx';
import { InfoBannerKybValidation } from './InfoBannerKybValidation.tsx';
import { InfoBannerMicrophonePermission } from './InfoBannerMicrophonePermission.tsx';
import { InfoBannerSipCallsUnavailable } from './InfoBannerSipCallsUnavailable.tsx';

/** What the user must know wherever they are. Each bar decides for itself whether it shows. */
export const TopPageInfoBanner = () => (
  <>
    <InfoBannerFreeTrial />
    <InfoBannerKybValidation />
    <InfoBannerSipCallsUnavailable />
    <InfoBannerBrowserRecommendation />
    <InfoBannerMicrophonePermission />
    <InfoBannerAudioPlaybackPermission />
  </>
);
