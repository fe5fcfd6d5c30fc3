import { useEffect } from 'react';
import { analyticsService } from './service.ts';

/** Call this hook once, at the root of the program. */
export const useAnalyticsInit = () => useEffect(() => analyticsService.init(), []);
