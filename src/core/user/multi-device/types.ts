export const DeviceType = { DESKTOP: 'DESKTOP', MOBILE: 'MOBILE' } as const;
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType];

/** A device of the account, as the service lists it. */
export type ListedDevice = {
  deviceId: string;
  name: string;
  os: string;
  hardware: string;
  timeZone: string;
  loggedIn: boolean;
};

export type ConnectedDevice = ListedDevice & {
  deviceType: DeviceType;
  /** The device on which this program runs. */
  isOwnDevice: boolean;
};
