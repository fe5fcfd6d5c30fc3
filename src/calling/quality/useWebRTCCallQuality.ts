/*
 * Ties one measurement object to the life of a component, and stops all its timers on unmount or
 * when the telemetry changes.
 */
import { useEffect, useMemo } from 'react';
import { useSipTelemetry } from '#core/sip/telemetry.ts';
import { createCallQualityMeasurement } from './callQualityMeasurement.ts';
import type { CallQualityMeasurement } from './types.ts';

/** Watches how good the live calls are. */
export function useWebRTCCallQuality(): CallQualityMeasurement {
  const telemetry = useSipTelemetry();
  // Built once per telemetry object, so renders in between keep the running measurements.
  const measurement = useMemo(() => createCallQualityMeasurement(telemetry), [telemetry]);
  useEffect(() => measurement.stopAll, [measurement]);
  return measurement;
}
