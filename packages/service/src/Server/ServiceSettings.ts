import type { verifyWithJwks } from 'hono/jwt'
import type { ModelSettings } from '../Generation/Model/askModel.ts'
import type { MailSettings } from '../Mail/Mailer.ts'

export type ServiceSettings = {
  dataFolder: string
  /** The built web app; without it only the API answers. */
  webFolder?: string
  /** Keys and audiences by which identity tokens of other providers are checked. Unset: not offered. */
  identityIssuers: Partial<Record<'apple' | 'google', IdentityIssuer>>
  /** The network address to listen on. */
  host: string
  /** Where users reach the service, such as "https://tavo.example". Unset: wherever a request came in. */
  address?: string
  /** Opens the debug menu's administrator tools. Unset: nobody gets in. */
  adminToken?: string
  /** Where photographs for notes are searched. Unset: among the drawings that come with the service. */
  pictureSource?: { address: string; key: string }
  /** The language model that makes cards. Unset: the service makes them from texts and its dictionary. */
  model?: ModelSettings
  /** Decks go into the library without an approval. */
  publishesAtOnce?: boolean
  /** The decks that come with the service. Unset: the library starts empty. */
  stockFolder?: string
  /** Unset: mails stay in the outbox folder. */
  mail?: MailSettings
  /** Seconds after which an access token must be renewed. */
  tokenLifetime: number
}

type IdentityIssuer = {
  issuer: string
  audiences: string[]
  /** Where the issuer publishes its keys, or the keys themselves. */
  jwksUri?: string
  keys?: Parameters<typeof verifyWithJwks>[1]['keys']
}

export const DEFAULT_SETTINGS = {
  identityIssuers: {},
  // Other machines get in only where somebody has decided so.
  host: '127.0.0.1',
  tokenLifetime: 30 * 24 * 60 * 60,
} satisfies Partial<ServiceSettings>
