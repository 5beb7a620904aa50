/** An unsigned JSON Web Token, for code that does not verify it. */
export function createTestToken(payload: object) {
  const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url')
  return `${encode({ alg: 'none' })}.${encode(payload)}.`
}
