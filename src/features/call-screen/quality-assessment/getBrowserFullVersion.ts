import { parseUserAgent } from '#core/interface/browser.ts';

type Brand = { brand: string; version: string };
type ClientHints = {
  getHighEntropyValues: (names: string[]) => Promise<{ fullVersionList?: Brand[]; uaFullVersion?: string }>;
};

/** The user agent's text has only the major version; the client hints know all of it. */
export async function getBrowserFullVersion(): Promise<string> {
  const { name = '', version = '' } = parseUserAgent().browser;
  const { userAgentData } = navigator as { userAgentData?: ClientHints };
  const hints = await userAgentData?.getHighEntropyValues(['fullVersionList', 'uaFullVersion']).catch(() => undefined);
  const brands = hints?.fullVersionList ?? [];
  const entry =
    brands.find(({ brand }) => brand.toLowerCase().includes(name.toLowerCase())) ??
    brands.find(({ brand }) => !/not.?a.?brand|chromium/i.test(brand));
  return entry?.version ?? hints?.uaFullVersion ?? version;
}
