import { string, type } from 'superstruct'
import { getClosing } from '../Server/createAsker.ts'
import { getUser } from '../Server/getUser.ts'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { findLabelsInThread } from './readInThread.ts'

/** Characters of base64. Requests have a limit of their own. */
const LONGEST_PICTURE = Number.POSITIVE_INFINITY

/** Changes nothing, so it stands before the requests that take turns and must not wait. */
export function registerPictureReadingRoutes(api: ServiceApp) {
  /** The labels of a drawing, for masks over them. */
  api.post('/ai/image_occlusion', async c => {
    const asker = { userId: getUser(c).id, signal: getClosing(c) }
    const { base64 } = await readBody(c, type({ base64: string() }), LONGEST_PICTURE)
    return c.json({ rects: await findLabelsInThread(Buffer.from(base64, 'base64'), asker) })
  })
}
