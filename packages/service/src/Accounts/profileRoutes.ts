import { nullable, number, optional, string, type } from 'superstruct'
import { getUser } from '../Server/getUser.ts'
import { forbidden, notFound, RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import { readId } from '../Server/readQuery.ts'
import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'
import { createAccessToken } from './accessToken.ts'
import { hashPassword } from './passwords.ts'
import { checkNewPassword } from './signInRoutes.ts'
import type { UserRow } from './UserRow.ts'
import { checkIsKnownDevice, findUserByEmail, findUserByName, listLinkedProviders } from './users.ts'

const ChangesSchema = type({
  timezone_offset: optional(number()),
  password: optional(string()),
  name: optional(string()),
  username: optional(string()),
  email: optional(string()),
  about: optional(string()),
  avatar: optional(nullable(string())),
})

const LARGEST_AVATAR = 5 * 1024 * 1024
const PICTURE = /^(data:image\/(png|jpeg|gif|webp);base64,|https?:\/\/)/

/** Accounts are only ever changed by their own user. */
function getOwnAccount(c: ServiceContext): UserRow {
  const user = getUser(c)
  if (readId(c) !== user.id) throw forbidden('This is another account.')
  return user
}

function checkIsFree(owner: UserRow | undefined, user: UserRow, what: string) {
  if (owner && owner.id !== user.id) throw new RequestError(422, `This ${what} is already taken`)
}

function checkAvatar(avatar: string | null | undefined) {
  if (!avatar) return
  if (!PICTURE.test(avatar)) throw new RequestError(422, 'This file is no picture')
  if (avatar.length > LARGEST_AVATAR) throw new RequestError(422, 'This picture is too large')
}

export function registerProfileRoutes(api: ServiceApp) {
  api.put('/users/:id', async c => {
    const user = getOwnAccount(c)
    const { user: changes } = await readBody(c, type({ user: ChangesSchema }))
    const { db } = c.var
    if (changes.email) checkIsFree(findUserByEmail(db, changes.email), user, 'e-mail address')
    if (changes.username) checkIsFree(findUserByName(db, changes.username), user, 'username')
    if (changes.password !== undefined) checkNewPassword(changes.password)
    checkAvatar(changes.avatar)

    const columns = {
      timezone_offset: changes.timezone_offset,
      password_hash: changes.password && hashPassword(changes.password),
      name: changes.name,
      username: changes.username,
      email: changes.email,
      about: changes.about,
      avatar_url: changes.avatar,
    }
    for (const [column, value] of Object.entries(columns)) {
      if (value !== undefined) db.prepare(`UPDATE users SET ${column} = ? WHERE id = ?`).run(value, user.id)
    }
    return c.json({ token: await createAccessToken(c, user.id) })
  })

  api.delete('/users/:id', c => {
    c.var.db.prepare('DELETE FROM users WHERE id = ?').run(getOwnAccount(c).id)
    return c.body(null, 204)
  })

  /** Nobody is ever listed as a candidate, so there is no account to be let into. */
  api.post('/users/:id{[0-9]+}/force_login', () => {
    throw forbidden()
  })

  api.post('/users/force_login_by_deck', async c => {
    const { user_id, deck_id } = await readBody(c, type({ user_id: number(), deck_id: number() }))
    const { db, deviceId } = c.var
    const isOwner = db.prepare('SELECT 1 FROM decks WHERE id = ? AND owner_id = ?').get(deck_id, user_id)
    // Two numbers prove nothing. The device must be one on which this user was signed in.
    if (!isOwner || !checkIsKnownDevice(db, user_id, deviceId)) throw forbidden()
    return c.json({ token: await createAccessToken(c, user_id) })
  })

  api.get('/users/public_profile/:username', c => {
    const user = findUserByName(c.var.db, c.req.param('username'))
    if (!user) throw notFound('profile')
    return c.json({
      id: user.id,
      avatarColor: { dark: user.avatar_dark, light: user.avatar_light },
      avatarUrl: user.avatar_url,
      name: user.name ?? user.username,
      username: user.username,
      ratingStats: { totalRatings: 0 },
      totalStudiers: 0,
      publishedDecks: [],
      ...(user.about && { about: user.about }),
    })
  })

  api.get('/auth_providers', c => c.json(listLinkedProviders(c.var.db, getUser(c).id)))

  api.delete('/auth_providers/:provider{apple|google}', c => {
    const user = getUser(c)
    const provider = c.req.param('provider')
    const others = listLinkedProviders(c.var.db, user.id).filter(linked => linked !== provider)
    if (!user.password_hash && others.length === 0) {
      throw new RequestError(422, 'This is your only way to sign in', 'Please add another one first.')
    }
    c.var.db.prepare('DELETE FROM linked_providers WHERE user_id = ? AND provider = ?').run(user.id, provider)
    return c.body(null, 204)
  })
}
