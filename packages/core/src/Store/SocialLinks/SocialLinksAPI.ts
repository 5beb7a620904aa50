import { createPath } from '@core/API/createPath'
import { fetchInternalAuthorized } from '@core/API/fetchInternal'
import { withBody } from '@core/API/withBody'
import { SocialLinkSchema, SocialProviderSchema } from '@core/Models/SocialLink'
import { array, type } from 'superstruct'

type SocialLinkTexts = { link: string; displayName: string }

const toBody = ({ link, displayName }: SocialLinkTexts) => ({ link_data: link, display_name: displayName })

/** Requests for the links on profiles. The service turns a user name into an address. */
export const SocialLinksAPI = {
  getUserSocialLinks: (user_id: number) =>
    fetchInternalAuthorized({
      path: createPath('user_social_links', { user_id }),
      requestInit: { method: 'GET' },
      schema: type({ serialized_links: array(SocialLinkSchema) }),
    }),

  getSocialProviders: () =>
    fetchInternalAuthorized({
      path: 'social_providers',
      requestInit: { method: 'GET' },
      schema: array(SocialProviderSchema),
    }),

  createUserSocialLink: ({ providerId, ...texts }: SocialLinkTexts & { providerId: number }) =>
    fetchInternalAuthorized({
      path: 'user_social_links',
      requestInit: withBody('POST', { social_provider_id: providerId, ...toBody(texts) }),
      schema: SocialLinkSchema,
      shouldShowAlertIfFailed: true,
    }),

  updateUserSocialLink: ({ id, ...texts }: SocialLinkTexts & { id: number }) =>
    fetchInternalAuthorized({
      path: `user_social_links/${id}`,
      requestInit: withBody('PATCH', toBody(texts)),
      schema: SocialLinkSchema,
      shouldShowAlertIfFailed: true,
    }),

  deleteUserSocialLink: (id: number) =>
    fetchInternalAuthorized({
      path: `user_social_links/${id}`,
      requestInit: { method: 'DELETE' },
      shouldShowAlertIfFailed: true,
    }),
}
