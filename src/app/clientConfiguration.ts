const ClientEnvironment = { STAGE: 'STAGE', DEV: 'DEV', PROD: 'PROD' } as const;
type ClientEnvironment = (typeof ClientEnvironment)[keyof typeof ClientEnvironment];

/** Published for the scripts of the page; the program itself reads none of it. */
export type ClientConfiguration = ReturnType<typeof createConfiguration>;

declare global {
  var clientConfiguration: ClientConfiguration | undefined;
}

const createConfiguration = (env: ClientEnvironment, facebookId: string) => ({
  env,
  universal: { apiController: 'api' },
  API_CONTROLLER: 'api',
  auth: {
    facebook: { id: facebookId },
    google: {
      id: '615048273910-q7rz2wsd5mtkc8bvn3xhe6p0ayfgu4ol.apps.googleusercontent.com',
      accessKeys: { fname: 'ofa', lname: 'wea', email: 'U3' },
    },
  },
});

const PRODUCTION = createConfiguration(ClientEnvironment.PROD, '930267158402716');
const STAGING = createConfiguration(ClientEnvironment.STAGE, '702948361529073');
const DEVELOPMENT = createConfiguration(ClientEnvironment.DEV, '471839205716384');

export function getClientConfiguration(buildEnvironment: string): ClientConfiguration {
  switch (buildEnvironment) {
    case 'production':
      return PRODUCTION;
    case 'staging':
      return STAGING;
    default:
      return DEVELOPMENT;
  }
}
