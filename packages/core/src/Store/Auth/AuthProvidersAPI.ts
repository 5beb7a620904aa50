import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import type { SocialAccountProvider } from '@core/Models/User'
import { AuthProvidersAPIResponseSchema } from './authSchemas'

/** The providers that are linked to the account. */
export const AuthProvidersAPI = {
  deleteProvider: (provider: SocialAccountProvider) =>
    fetchInternalAuthorized({ path: `auth_providers/${provider}`, requestInit: { method: 'DELETE' } }),

  getProviders: () =>
    fetchInternalAuthorized({
      path: 'auth_providers',
      requestInit: { method: 'GET' },
      schema: AuthProvidersAPIResponseSchema,
    }),
}
