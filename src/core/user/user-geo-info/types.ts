/** Where the machine's network address lies. */
export type UserGeoInfo = {
  ip: string;
  countryCode: string;
  countryName: string;
  regionCode: string;
  regionName: string;
  city: string;
  zipCode: string;
  /** An IANA name. */
  timeZone: string;
  latitude: number;
  longitude: number;
  metroCode: number;
};
