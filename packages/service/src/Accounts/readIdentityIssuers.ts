import type { ServiceSettings } from '../Server/ServiceSettings.ts'

/** Sign-ins of other providers are offered once the apps' client ids are set, joined by commas. */
export function readIdentityIssuers(environment: NodeJS.ProcessEnv): ServiceSettings['identityIssuers'] {
  const { TAVO_APPLE_CLIENT_IDS, TAVO_GOOGLE_CLIENT_IDS } = environment
  return {
    ...(TAVO_APPLE_CLIENT_IDS && {
      apple: {
        issuer: 'https://appleid.apple.com',
        audiences: TAVO_APPLE_CLIENT_IDS.split(/[\s,]+/),
        jwksUri: 'https://appleid.apple.com/auth/keys',
      },
    }),
    ...(TAVO_GOOGLE_CLIENT_IDS && {
      google: {
        issuer: 'https://accounts.google.com',
        audiences: TAVO_GOOGLE_CLIENT_IDS.split(/[\s,]+/),
        jwksUri: 'https://www.googleapis.com/oauth2/v3/certs',
      },
    }),
  }
}
