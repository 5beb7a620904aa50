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
  /** The address at which users reach the service, such as "https://tavo.example". Unset: that of each request. */
  address?: string
  /** Proxies on other machines that tell whom a request comes from. One on this machine is always believed. */
  proxies: readonly string[]
  /** The team that signs the app of iPhones. Unset: links to the service open in the browser. */
  appleTeam?: string
  /** SHA-256 fingerprints of the certificates that sign the Android app. Unset: links open in the browser. */
  androidCertificates?: string[]
  /** Opens what only administrators may do. Unset: it stays closed. */
  adminToken?: string
  /** The source of photographs for notes. Unset: drawings that come with the service. */
  pictureSource?: { address: string; key: string }
  /** The language model that makes cards. Unset: the service makes them from texts and its dictionary. */
  model?: ModelSettings
  /** Decks are published without an approval. */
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
  /** The address of the issuer's keys, or the keys themselves. */
  jwksUri?: string
  keys?: Parameters<typeof verifyWithJwks>[1]['keys']
}

export const DEFAULT_SETTINGS = {
  identityIssuers: {},
  // Other machines have access only when the owner sets another address.
  host: '127.0.0.1',
  proxies: [],
  tokenLifetime: 30 * 24 * 60 * 60,
} satisfies Partial<ServiceSettings>
