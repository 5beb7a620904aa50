import { loadEditableDeck } from '../Learning/StudyDeck.ts'
import { answerFile } from '../Server/answerFile.ts'
import { getUser } from '../Server/getUser.ts'
import { notFound, RequestError } from '../Server/RequestError.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { savePicture } from './pictures.ts'

export function registerPictureRoutes(api: ServiceApp) {
  api.post('/card_attachments', async c => {
    const user = getUser(c)
    const form = await c.req.formData().catch(() => {
      throw new RequestError(400, 'The picture did not arrive whole', 'Please try again.')
    })
    loadEditableDeck(c.var.db, user.id, Number(form.get('deck_id')))
    // The part is named after the file.
    const file = [...form.values()].find(value => typeof value !== 'string')
    if (!file) throw new RequestError(422, 'There is no picture in this upload')
    return c.json(savePicture(c.var.db, user.id, new Uint8Array(await file.arrayBuffer()), c.var.origin))
  })

  /** Card pages load pictures without a token. A picture never changes. */
  api.get('/pictures/:file', c => {
    const [key = ''] = c.req.param('file').split('.')
    const picture = c.var.db.prepare('SELECT type, data FROM pictures WHERE key = ?').get(key)
    if (!(picture?.data instanceof Uint8Array)) throw notFound('picture')
    return answerFile(c, picture.data, {
      'Content-Type': String(picture.type),
      'Cache-Control': 'public, max-age=31536000, immutable',
      'X-Content-Type-Options': 'nosniff',
      'Cross-Origin-Resource-Policy': 'cross-origin',
      // A drawing from an imported deck may hold scripts, and would run them when it is opened by itself.
      'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data:; sandbox",
    })
  })
}
