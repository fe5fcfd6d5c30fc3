export function isDesktopDevice({ os = '' }: { os?: string }): boolean {
  return /mac|windows|ubuntu/i.test(os);
}
