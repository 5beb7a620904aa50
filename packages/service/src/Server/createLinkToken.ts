import { randomBytes } from 'node:crypto'

/**
 * A secret that ends a link. It has only letters and digits: chats and mail programs on phones leave a hyphen at the end of
 * a link out of it, and others an underscore.
 */
export const createLinkToken = () => randomBytes(16).toString('hex')
