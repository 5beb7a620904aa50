import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'

const HASH_LENGTH = 32

export const PASSWORD_MIN_LENGTH = 8

export function hashPassword(password: string): string {
  const salt = randomBytes(16)
  return `${salt.toString('hex')}:${scryptSync(password, salt, HASH_LENGTH).toString('hex')}`
}

export function checkPassword(password: string, stored: string): boolean {
  const [salt = '', hash = ''] = stored.split(':')
  return timingSafeEqual(
    scryptSync(password, Buffer.from(salt, 'hex'), HASH_LENGTH),
    Buffer.from(hash, 'hex'),
  )
}
