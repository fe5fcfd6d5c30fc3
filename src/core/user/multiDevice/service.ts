export const multiDeviceService = {};
