import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto'
import { promisify } from 'node:util'

const HASH_LENGTH = 32

/** Works beside the main thread: hashing is slow by design, and all other requests would wait for it. */
const deriveKey = promisify<string, Uint8Array, number, Buffer>(scrypt)

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16)
  return `${salt.toString('hex')}:${(await deriveKey(password, salt, HASH_LENGTH)).toString('hex')}`
}

/** Compared for addresses without a password, so that the answer takes as long as for others. */
const NOBODY = `${'0'.repeat(32)}:${'0'.repeat(2 * HASH_LENGTH)}`

export async function checkPassword(password: string, stored: string | null | undefined): Promise<boolean> {
  const [salt = '', hash = ''] = (stored ?? NOBODY).split(':')
  const given = await deriveKey(password, Buffer.from(salt, 'hex'), HASH_LENGTH)
  return timingSafeEqual(given, Buffer.from(hash, 'hex')) && Boolean(stored)
}
