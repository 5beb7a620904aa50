import { getUser } from '../Server/getUser.ts'
import { notFound } from '../Server/RequestError.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { type FolderRecord, loadFolders } from './loadFolders.ts'

export function getOwnFolder(c: ServiceContext, folderId: number): FolderRecord {
  const folder = loadFolders(c.var.db, getUser(c).id).find(({ id }) => id === folderId)
  if (!folder) throw notFound('folder')
  return folder
}
