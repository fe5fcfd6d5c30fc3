export const callStateReportingService = {};
