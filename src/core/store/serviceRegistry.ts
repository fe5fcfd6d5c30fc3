/*
 * Gathers the services into one object, which the store hands to its thunks. `createAppStore`
 * takes this object by default and sets it as the extra argument of the thunk middleware, so an
 * operation receives it as its third parameter and need not import a service itself. A caller that
 * passes another object to `createAppStore` replaces the services for that store alone.
 */
import { sentryService } from '#services/sentry/sentryService.ts';
import { analyticsService } from '../analytics/service.ts';
import { creditsService } from '../billing/credits/service.ts';
import { plansAndOffersService } from '../billing/plans-and-offers/service.ts';
import { purchaseService } from '../billing/purchase/service.ts';
import { callQualitySurveyService } from '../calls/call-quality-survey/service.ts';
import { callTagsService } from '../calls/call-tags/service.ts';
import { callLogsService } from '../calls/service.ts';
import { categoriesService } from '../categories/service.ts';
import { integrationsService } from '../contacts/integrations/service.ts';
import { privacyService } from '../contacts/privacy/service.ts';
import { contactsService } from '../contacts/service.ts';
import { messagesService } from '../messages/service.ts';
import { threadsService } from '../messages/threads/service.ts';
import { voicemailsService } from '../messages/voicemails/service.ts';
import { pushService } from '../push/service.ts';
import { authService } from '../session/authService.ts';
import { captchaService } from '../session/captchaService.ts';
import { callStateReportingService } from '../sip/callStateReportingService.ts';
import { voipService } from '../sip/voipService.ts';
import { localizationService } from '../user/localizationService.ts';
import { multiDeviceService } from '../user/multi-device/service.ts';
import { userService } from '../user/service.ts';

/** All services, as every operation receives them. */
export const serviceRegistry = {
  analyticsService,
  authService,
  callLogsService,
  callQualitySurveyService,
  captchaService,
  callTagsService,
  callStateReportingService,
  categoriesService,
  contactsService,
  creditsService,
  integrationsService,
  localizationService,
  messagesService,
  multiDeviceService,
  plansAndOffersService,
  privacyService,
  purchaseService,
  pushService,
  sentryService,
  threadsService,
  userService,
  voicemailsService,
  voipService,
};

/**
 * Derived from the object, so a service added above is at once typed for the operations. It also
 * means that a registry passed in its place must have all of these names, with matching types.
 */
export type ServiceRegistry = typeof serviceRegistry;
