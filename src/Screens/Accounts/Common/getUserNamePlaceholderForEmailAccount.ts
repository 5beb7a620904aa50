import { AccountProvider, type User } from '@core/Models/User'

type Account = { username?: string | null; name?: string | null; provider?: User['provider'] }

/** The service names new accounts after their made-up username, which nobody wants to be called. */
export function getUserNamePlaceholderForEmailAccount({ username, name, provider }: Account): string | null {
  const isMadeUp = provider === AccountProvider.Email || provider === AccountProvider.Apple
  return (username === name && isMadeUp) || !name ? null : name
}
