import { useEffect } from 'react';
import { analyticsService } from './service.ts';

/** For the root of the program. */
export const useAnalyticsInit = () => useEffect(() => analyticsService.init(), []);
