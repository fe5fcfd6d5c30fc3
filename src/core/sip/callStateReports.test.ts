/*
 * Runs the quality reporter against two mocked endpoints and checks that who began the call
 * decides which one gets the report.
 */
import { expect, test, vi } from 'vitest';
import { createCallStateReporting } from './callStateReports.ts';
import { scaleMosScore } from './scaleMosScore.ts';

test.each([
  { originator: 'remote', endpoint: 'incoming' },
  { originator: 'local', endpoint: 'outgoing' },
] as const)(
  'how good a call was is reported as $endpoint when it came from $originator',
  ({ originator, endpoint }) => {
    // The mocks return promises because the reporter attaches a `catch` to what it gets back.
    const reports = { incoming: vi.fn(() => Promise.resolve()), outgoing: vi.fn(() => Promise.resolve()) };
    const { sipReportCallStateCallQuality } = createCallStateReporting({
      callStateReportingService: {
        reportIncomingCallState: reports.incoming,
        reportOutgoingCallState: reports.outgoing,
      },
    });
    sipReportCallStateCallQuality({ transactionId: 't1', originator, callQuality: scaleMosScore(4.41) });
    // The match fails on extra fields, so it also proves that `originator` is not sent.
    expect(reports[endpoint]).toHaveBeenCalledWith({
      transactionId: 't1',
      callState: 'CALL_QUALITY',
      callQuality: 4.9,
    });
    // Adding both counts catches a second report to the other endpoint.
    expect(reports.incoming.mock.calls.length + reports.outgoing.mock.calls.length).toBe(1);
  },
);
