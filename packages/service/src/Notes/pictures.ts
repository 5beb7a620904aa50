import { randomBytes } from 'node:crypto'
import type { DatabaseSync } from 'node:sqlite'
import type { NoteContent, Pictures } from '../Cards/NoteContent.ts'
import { RequestError } from '../Server/RequestError.ts'
import { readPicture } from './readPicture.ts'

type PictureRow = { id: number; key: string; type: string; width: number; height: number }

const LARGEST_FILE = 10 * 1024 * 1024
/** Few bytes can unfold into a picture that no phone has the memory for. */
const MOST_PIXELS = 100_000_000

const EXTENSIONS: Record<string, string> = { 'image/png': 'png', 'image/jpeg': 'jpg', 'image/gif': 'gif' }

const createUrl = ({ key, type }: Pick<PictureRow, 'key' | 'type'>, origin: string) =>
  `${origin}/api/pictures/${key}.${EXTENSIONS[type]}`

export function savePicture(db: DatabaseSync, userId: number, data: Uint8Array, origin: string) {
  if (data.byteLength > LARGEST_FILE) throw new RequestError(413, 'Max image file size is 10Mb')
  const info = readPicture(data)
  if (!info) throw new RequestError(422, 'This file is no picture', 'Please choose a PNG, JPEG or GIF file.')
  if (info.width * info.height > MOST_PIXELS) throw new RequestError(422, 'This picture is too large')

  const key = randomBytes(16).toString('hex')
  const { lastInsertRowid } = db
    .prepare('INSERT INTO pictures (user_id, key, type, width, height, data) VALUES (?, ?, ?, ?, ?, ?)')
    .run(userId, key, info.type, info.width, info.height, data)
  return { id: Number(lastInsertRowid), type: info.type, url: createUrl({ key, type: info.type }, origin) }
}

const listIds = (contents: readonly NoteContent[]) => [
  ...new Set(
    contents.flatMap(({ attachments }) =>
      Object.values(attachments).flatMap(list => list.map(({ id }) => String(id))),
    ),
  ),
]

/** The pictures that these notes show. */
export function loadPictures(db: DatabaseSync, contents: readonly NoteContent[], origin: string): Pictures {
  const ids = listIds(contents)
  if (!ids.length) return new Map()
  const rows = db
    .prepare('SELECT id, key, type, width, height FROM pictures WHERE id IN (SELECT value FROM json_each(?))')
    .all(JSON.stringify(ids.map(Number))) as PictureRow[]
  return new Map(
    rows.map(row => [String(row.id), { url: createUrl(row, origin), width: row.width, height: row.height }]),
  )
}

/** A note shows pictures that its writer uploaded, or that it showed before: ids are easily guessed. */
export function checkPictures(db: DatabaseSync, userId: number, content: NoteContent, before?: NoteContent) {
  const known = new Set(before ? listIds([before]) : [])
  const added = listIds([content]).filter(id => !known.has(id))
  if (!added.length) return
  const own = db
    .prepare(
      'SELECT count(*) AS count FROM pictures WHERE user_id = ? AND id IN (SELECT value FROM json_each(?))',
    )
    .get(userId, JSON.stringify(added.map(Number)))
  if (own?.count !== added.length)
    throw new RequestError(422, 'A picture of this card is missing', 'Please add it again.')
}
