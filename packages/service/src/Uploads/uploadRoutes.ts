import { randomBytes } from 'node:crypto'
import { extname } from 'node:path'
import { string, type } from 'superstruct'
import { getTime } from '../Server/getTime.ts'
import { getUser } from '../Server/getUser.ts'
import { notFound, RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { receiveFile } from './receiveFile.ts'

const LIFETIME = 6 * 60 * 60
const DECK_FILES = ['.apkg', '.colpkg', '.ofc']

/** Where the app sends a deck file, before it asks for the import with the token. */
export function registerUploadRoutes(api: ServiceApp) {
  api.post('/deck_imports/upload_url', async c => {
    const { original_filename } = await readBody(c, type({ original_filename: string() }))
    if (!DECK_FILES.includes(extname(original_filename).toLowerCase())) {
      throw new RequestError(422, 'Unsupported file format. Please try again.')
    }
    const { db, origin, uploads } = c.var
    const user = getUser(c)
    const [key, token] = [randomBytes(16).toString('hex'), randomBytes(24).toString('base64url')]
    const expiresAt = getTime() + LIFETIME
    for (const old of db.prepare('DELETE FROM uploads WHERE expires_at < ? RETURNING key').all(getTime())) {
      uploads.remove(String(old.key))
    }
    db.prepare('INSERT INTO uploads (key, token, user_id, file_name, expires_at) VALUES (?, ?, ?, ?, ?)').run(
      key,
      token,
      user.id,
      original_filename,
      expiresAt,
    )
    return c.json({
      url: `${origin}/api/uploads/${key}`,
      fields: { key },
      key,
      deck_import_token: token,
      expires_at: new Date(expiresAt * 1000).toISOString(),
    })
  })
}

/**
 * Takes the file itself. It comes without a token, the address being secret, and outside the queue of changes: it
 * may take minutes.
 */
export function registerUploadTarget(api: ServiceApp) {
  api.post('/uploads/:key', async c => {
    const { db, uploads } = c.var
    const key = c.req.param('key')
    const upload = db.prepare('SELECT 1 FROM uploads WHERE key = ? AND expires_at >= ?').get(key, getTime())
    if (!upload) throw notFound('upload')
    await receiveFile(c.env.incoming, c.req.header('Content-Type') ?? '', file => uploads.save(key, file))
    db.prepare('UPDATE uploads SET is_complete = 1 WHERE key = ?').run(key)
    return c.body(null, 204)
  })
}
