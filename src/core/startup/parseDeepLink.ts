export type CallRequest = {
  phoneNumber: string;
  /** Whether to call at once, or to show the number on the dial pad. */
  action: 'call' | 'dial';
};

const findParameter = (link: string, name: string) => new RegExp(`[?&]${name}=([^&]+)`).exec(link)?.[1];

function readPhoneLink(link: string): [CallRequest['action'], string] | undefined {
  if (link.startsWith('tel:')) return ['call', link.replace(/^tel:(\/\/)?/, '').replace(/;.*$/s, '')];
  const [call, dial] = [findParameter(link, 'call'), findParameter(link, 'dial')];
  if (call) return ['call', call];
  return dial ? ['dial', dial] : undefined;
}

/** Reads the number out of a link with which the desktop opened the program. Nothing when it holds none. */
export function parseDeepLink(link: string): CallRequest | undefined {
  const [action, encodedNumber] = readPhoneLink(link) ?? [];
  if (!action || !encodedNumber) return undefined;
  try {
    return { phoneNumber: decodeURIComponent(encodedNumber), action };
  } catch {
    return undefined;
  }
}
