/** The hashes that lead to the sections of the account page. */
export const AccountSectionAnchor = {
  PROFILE_INFORMATION: '#information',
  EMAIL: '#email',
  ACCOUNT_DELETION: '#delete',
} as const;
export type AccountSectionAnchor = (typeof AccountSectionAnchor)[keyof typeof AccountSectionAnchor];
