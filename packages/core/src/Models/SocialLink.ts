import { enums, type Infer, nullable, number, string, type } from 'superstruct'

const icons = {
  iconUrl: string(),
  icon512Url: string(),
  icon128Url: string(),
  icon64Url: string(),
}

/** A link on a public profile. */
export const SocialLinkSchema = type({
  id: number(),
  displayName: nullable(string()),
  provider: string(),
  publicLink: string(),
  linkData: string(),
  linkType: string(),
  ...icons,
})
export type SocialLink = Infer<typeof SocialLinkSchema>

/** A network for links on profiles. */
export const SocialProviderSchema = type({
  id: number(),
  name: string(),
  provider: string(),
  linkType: enums(['username', 'link']),
  baseUrl: nullable(string()),
  ...icons,
})
export type SocialProvider = Infer<typeof SocialProviderSchema>
