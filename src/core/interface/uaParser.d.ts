/** The part that we read of a package without types. */
declare module 'ua-parser-js' {
  type NameAndVersion = { name?: string; version?: string };

  export class UAParser {
    constructor(userAgent?: string);
    getBrowser(): NameAndVersion;
    getResult(): {
      ua: string;
      browser: NameAndVersion;
      engine: NameAndVersion;
      os: NameAndVersion;
      device: { type?: string; vendor?: string; model?: string };
      cpu: { architecture?: string };
    };
  }
}
