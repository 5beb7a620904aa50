import type { DatabaseSync } from 'node:sqlite'

type FolderRow = { id: number; name: string; color: string; emoji: string | null }

const createFolderRecord = ({ id, name, color, emoji }: FolderRow) => ({ id, name, color, emojiUtf16: emoji })
export type FolderRecord = ReturnType<typeof createFolderRecord>

export const loadFolders = (db: DatabaseSync, userId: number): FolderRecord[] =>
  (
    db.prepare('SELECT * FROM folders WHERE user_id = ? ORDER BY position, id').all(userId) as FolderRow[]
  ).map(createFolderRecord)

export function loadFolder(db: DatabaseSync, userId: number, folderId: number): FolderRecord | undefined {
  const row = db.prepare('SELECT * FROM folders WHERE id = ? AND user_id = ?').get(folderId, userId)
  return row && createFolderRecord(row as FolderRow)
}
