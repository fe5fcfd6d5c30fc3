export const createUser = () => ({
  userId: 'user-1',
  email: 'demo@zelvo.example',
  firstName: 'Camille',
  lastName: 'Moreau',
  b2bUser: true,
  accountType: 'PREMIUM',
  nationalCountryIsoCode: 'FR',
  communicationLocale: 'EN',
});
