import type { DatabaseSync } from 'node:sqlite'

export type FolderRecord = { id: number; name: string; color: string; emojiUtf16: string | null }

export const loadFolders = (db: DatabaseSync, userId: number) =>
  db
    .prepare(
      'SELECT id, name, color, emoji AS emojiUtf16 FROM folders WHERE user_id = ? ORDER BY position, id',
    )
    .all(userId) as FolderRecord[]
