import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'

const HASH_LENGTH = 32

export function hashPassword(password: string): string {
  const salt = randomBytes(16)
  return `${salt.toString('hex')}:${scryptSync(password, salt, HASH_LENGTH).toString('hex')}`
}

/** For addresses without a password, so that the answer takes as long as for others. */
const NOBODY = hashPassword(randomBytes(16).toString('hex'))

export function checkPassword(password: string, stored: string | null | undefined): boolean {
  const [salt = '', hash = ''] = (stored ?? NOBODY).split(':')
  const given = scryptSync(password, Buffer.from(salt, 'hex'), HASH_LENGTH)
  return timingSafeEqual(given, Buffer.from(hash, 'hex')) && Boolean(stored)
}
