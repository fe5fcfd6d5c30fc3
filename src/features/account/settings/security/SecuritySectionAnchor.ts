/**
 * Hash anchors of the security sections, kept as literal types by `as const`.
 */
export const SecuritySectionAnchor = {
  MULTI_FACTOR_AUTHENTICAITON: '#multi_factor_authentication',
  PASSWORD: '#password',
  MULTI_DEVICE_MANAGEMENT: '#multi-device-management',
} as const;
