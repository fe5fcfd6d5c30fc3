export const callLogsService = {};
