import type { Row } from '../Database/tables.ts'

/** For queries that join `users`. They select the id and the name themselves: other tables have such columns too. */
export const PERSON_COLUMNS = 'users.username, users.avatar_dark, users.avatar_light, users.avatar_url'
export type PersonColumns = Row<'users', 'username' | 'avatar_dark' | 'avatar_light' | 'avatar_url'>

/** Photos are kept by their path, since the service may move to another address. */
export const getAvatarUrl = (path: string | null, origin: string) =>
  path === null ? null : `${origin}${path}`

/** A user as others see them. */
export const createPerson = (user: PersonColumns & { id: number; name: string | null }, origin: string) => ({
  id: user.id,
  name: user.name ?? user.username,
  username: user.username,
  avatarColor: { dark: user.avatar_dark, light: user.avatar_light },
  avatarUrl: getAvatarUrl(user.avatar_url, origin),
})
