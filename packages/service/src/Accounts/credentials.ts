import type { DatabaseSync } from 'node:sqlite'
import { RequestError } from '../Server/RequestError.ts'
import type { UserRow } from './UserRow.ts'
import { findUserByEmail, findUserByName } from './users.ts'

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/
const USERNAME = /^[a-z0-9.]{1,50}$/i
const SHORTEST_PASSWORD = 8
const LONGEST_PASSWORD = 1000
const LONGEST_TEXT = 10_000
const LONGEST_EMAIL = 320

/** The rules for what a user enters about themselves. Each answers the text as it is to be kept. */

export function checkPasswordRules(password: string) {
  if (password.length < SHORTEST_PASSWORD) {
    throw new RequestError(422, `The password needs at least ${SHORTEST_PASSWORD} characters`)
  }
  if (password.length > LONGEST_PASSWORD) throw new RequestError(422, 'This password is too long')
  return password
}

export function checkEmailForm(text: string) {
  const email = text.trim()
  // The length first: the pattern reads a long text again and again.
  if (email.length > LONGEST_EMAIL || !EMAIL.test(email))
    throw new RequestError(422, 'This is no e-mail address')
  return email
}

export function checkEmail(db: DatabaseSync, text: string, user?: UserRow) {
  const email = checkEmailForm(text)
  const owner = findUserByEmail(db, email)
  if (owner && owner.id !== user?.id) {
    throw new RequestError(422, 'There is an account with this e-mail address', 'Please sign in instead.')
  }
  return email
}

export function checkUsername(db: DatabaseSync, username: string, user: UserRow) {
  if (!USERNAME.test(username)) {
    throw new RequestError(422, 'A username has letters, numbers and periods, 50 characters at most')
  }
  const owner = findUserByName(db, username)
  if (owner && owner.id !== user.id) throw new RequestError(422, 'This username is already taken')
  return username
}

export function checkText(text: string) {
  if (text.length > LONGEST_TEXT) throw new RequestError(422, 'This text is too long')
  return text
}
