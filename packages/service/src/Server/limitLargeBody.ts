import { randomUUID } from 'node:crypto'
import { open } from 'node:fs/promises'
import type { MiddlewareHandler } from 'hono'
import { MB } from '../../../rules/src/limits.ts'
import { checkDiskRoom } from '../Database/checkDiskRoom.ts'
import type { RequestError } from './RequestError.ts'
import type { ServiceContext, ServiceEnvironment } from './ServiceContext.ts'

/** Most notes and grades are smaller: they can be saved even when the disk is nearly full. */
const LARGEST_IN_MEMORY = MB

/** Undefined if it is larger than allowed. */
async function receiveOnDisk({ env, var: { db, uploads } }: ServiceContext, maxSize: number) {
  const key = randomUUID()
  const file = await open(uploads.getPath(key), 'wx+')
  try {
    // Without a name it is gone with its last user, also after a crash.
    await uploads.remove(key)
    let size = 0
    // A refusal is answered over the same connection.
    for await (const chunk of env.incoming.iterator({ destroyOnReturn: false })) {
      checkDiskRoom(db)
      size += chunk.length
      if (size > maxSize) return undefined
      await file.appendFile(chunk)
    }
    const body = new ArrayBuffer(size)
    await file.read(new Uint8Array(body), 0, size, 0)
    return body
  } finally {
    await file.close()
  }
}

/**
 * Large requests arrive on the disk, and are in memory only once they are whole. A script can send hundreds that never
 * end.
 */
export const limitLargeBody =
  (maxSize: number, refuse: () => RequestError): MiddlewareHandler<ServiceEnvironment> =>
  async (c, next) => {
    const hasLength = !c.req.header('Transfer-Encoding')
    const length = Number(c.req.header('Content-Length') ?? 0)
    if (hasLength && length > maxSize) throw refuse()
    if (!hasLength || length > LARGEST_IN_MEMORY) {
      const body = await receiveOnDisk(c, maxSize)
      if (!body) throw refuse()
      // The usual ways copy it several times, which would hold up all other requests.
      Object.defineProperties(c.req.raw, {
        arrayBuffer: { value: async () => body },
        text: { value: async () => new TextDecoder().decode(body) },
      })
      // Later limits look at its size, and no longer wait for it.
      c.req.raw.headers.delete('Transfer-Encoding')
      c.req.raw.headers.set('Content-Length', String(body.byteLength))
    }
    await next()
  }
