import { createWriteStream, mkdirSync, readdirSync, rmSync } from 'node:fs'
import { rename, rm } from 'node:fs/promises'
import { join } from 'node:path'
import type { DatabaseSync } from 'node:sqlite'
import type { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'

const PARTIAL = '.part'

/** Files that users have sent. One appears under its name only when all of it is there. */
export class UploadFolder {
  private readonly folder: string

  constructor(dataFolder: string, db: DatabaseSync) {
    this.folder = join(dataFolder, 'uploads')
    mkdirSync(this.folder, { recursive: true })
    this.clean(db)
  }

  getPath(key: string) {
    return join(this.folder, key)
  }

  /** Removes what a crash left half written, and files that no upload names any more. */
  private clean(db: DatabaseSync) {
    const rows = db.prepare('SELECT key FROM uploads WHERE is_complete = 1').all()
    const keys = new Set(rows.map(({ key }) => key))
    for (const name of readdirSync(this.folder)) if (!keys.has(name)) rmSync(join(this.folder, name))
  }

  async save(key: string, content: Readable) {
    const partial = `${this.getPath(key)}${PARTIAL}`
    try {
      await pipeline(content, createWriteStream(partial))
      await rename(partial, this.getPath(key))
    } catch (error) {
      await rm(partial, { force: true })
      throw error
    }
  }

  remove(key: string) {
    return rm(this.getPath(key), { force: true })
  }
}
