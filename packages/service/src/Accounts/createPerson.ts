type PersonRow = {
  id: number
  name: string | null
  username: string
  avatar_dark: string
  avatar_light: string
  avatar_url: string | null
}

/** Photos are kept by their path, since the service may move to another address. */
export const getAvatarUrl = (path: string | null, origin: string) =>
  path === null ? null : `${origin}${path}`

/** A user as others see them. */
export const createPerson = (user: PersonRow, origin: string) => ({
  id: user.id,
  name: user.name ?? user.username,
  username: user.username,
  avatarColor: { dark: user.avatar_dark, light: user.avatar_light },
  avatarUrl: getAvatarUrl(user.avatar_url, origin),
})
