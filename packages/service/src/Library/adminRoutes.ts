import { optional, string, type } from 'superstruct'
import { checkIsAdmin } from '../Admin/checkIsAdmin.ts'
import { notFound, RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import { readId } from '../Server/readQuery.ts'
import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'
import { CATEGORIES } from './categories.ts'
import { approveRevision, type RevisionRow, removeContent } from './versions.ts'

function getPendingRevision(c: ServiceContext): RevisionRow {
  const revision = c.var.db
    .prepare(`SELECT * FROM deck_revisions WHERE id = ? AND status = 'pending'`)
    .get(readId(c)) as RevisionRow | undefined
  if (!revision) throw notFound('publication')
  return revision
}

/** For whoever looks after the library. */
export function registerLibraryAdminRoutes(api: ServiceApp) {
  api.get('/admin/library', c => {
    checkIsAdmin(c)
    const { db } = c.var
    return c.json({
      pending: db
        .prepare(`
          SELECT revision.id, revision.name, revision.description, revision.notes_count AS notesCount,
            library.category, users.username AS author
          FROM deck_revisions AS revision
            JOIN library_decks AS library ON library.source_id = revision.deck_id
            JOIN users ON users.id = library.author_id
          WHERE revision.status = 'pending' ORDER BY revision.id`)
        .all(),
      reports: db
        .prepare(`
          SELECT report.id, report.text, decks.name AS deck, decks.cloned_from_id AS libraryDeckId,
            users.username AS "from"
          FROM deck_reports AS report
            JOIN decks ON decks.id = report.deck_id JOIN users ON users.id = report.user_id
          ORDER BY report.id DESC LIMIT 100`)
        .all(),
    })
  })

  api.post('/admin/deck_revisions/:id{[0-9]+}/approve', async c => {
    checkIsAdmin(c)
    const { category } = await readBody(c, type({ category: optional(string()) }))
    if (category !== undefined && !Object.hasOwn(CATEGORIES, category)) {
      throw new RequestError(422, 'There is no such category', Object.keys(CATEGORIES).join(', '))
    }
    approveRevision(c.var.db, getPendingRevision(c), category)
    c.var.jobs.wake()
    return c.body(null, 204)
  })

  api.post('/admin/deck_revisions/:id{[0-9]+}/reject', c => {
    checkIsAdmin(c)
    const { db } = c.var
    const { id, content_id } = getPendingRevision(c)
    db.prepare(`UPDATE deck_revisions SET status = 'rejected' WHERE id = ?`).run(id)
    if (content_id) removeContent(db, content_id)
    c.var.jobs.wake()
    return c.body(null, 204)
  })
}
