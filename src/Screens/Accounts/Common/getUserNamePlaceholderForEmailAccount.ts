import { AccountProvider, type User } from '@core/Models/User'

type Account = { username?: string | null; name?: string | null; provider?: User['provider'] }

/** Hides the generated user name that the service gives to new accounts. */
export function getUserNamePlaceholderForEmailAccount({ username, name, provider }: Account): string | null {
  const isMadeUp = provider === AccountProvider.Email || provider === AccountProvider.Apple
  return (username === name && isMadeUp) || !name ? null : name
}
