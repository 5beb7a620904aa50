import type { DatabaseSync } from 'node:sqlite'
import type { Row } from '../Database/tables.ts'

export type FolderRecord = Row<'folders', 'id' | 'name' | 'color'> & { emojiUtf16: Row<'folders'>['emoji'] }

export const loadFolders = (db: DatabaseSync, userId: number) =>
  db
    .prepare(
      'SELECT id, name, color, emoji AS emojiUtf16 FROM folders WHERE user_id = ? ORDER BY position, id',
    )
    .all(userId) as FolderRecord[]
