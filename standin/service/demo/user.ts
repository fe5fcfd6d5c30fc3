export const createUser = () => ({
  userId: 'user-1',
  email: 'demo@zelvo.example',
  firstName: 'Camille',
  lastName: 'Moreau',
});
