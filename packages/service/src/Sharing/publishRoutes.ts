import { string, type } from 'superstruct'
import { checkDeckName } from '../Decks/checkDeckName.ts'
import { listTreeIds } from '../Decks/deckTree.ts'
import { getDeck, getOwnDeck } from '../Decks/getDeck.ts'
import { getUser } from '../Server/getUser.ts'
import { notFound } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import { readId } from '../Server/readQuery.ts'
import type { ServiceApp, ServiceContext } from '../Server/ServiceContext.ts'

type RevisionRow = { id: number; deck_id: number; status: string; created_at: number; notes_count: number }

function getOwnRevision(c: ServiceContext): RevisionRow {
  const revision = c.var.db.prepare('SELECT * FROM deck_revisions WHERE id = ?').get(readId(c)) as
    | RevisionRow
    | undefined
  if (!revision) throw notFound('publication')
  getOwnDeck(c, revision.deck_id)
  return revision
}

function countNotes({ var: { db } }: ServiceContext, deckId: number, since: number) {
  const row = db
    .prepare(`
      SELECT count(*) AS total, count(*) FILTER (WHERE created_at > :since) AS created,
        count(*) FILTER (WHERE updated_at > :since AND created_at <= :since) AS updated
      FROM notes WHERE deck_id IN (SELECT value FROM json_each(:decks))`)
    .get({ since, decks: JSON.stringify(listTreeIds(db, deckId)) })
  return { total: Number(row?.total), created: Number(row?.created), updated: Number(row?.updated) }
}

export function registerPublishRoutes(api: ServiceApp) {
  api.post('/decks/:id{[0-9]+}/publish', async c => {
    const deck = getOwnDeck(c, readId(c))
    const { name, description } = await readBody(c, type({ name: string(), description: string() }))
    const { db, now } = c.var
    db.prepare(`
      INSERT INTO deck_revisions (deck_id, name, description, notes_count, created_at) VALUES (?, ?, ?, ?, ?)`).run(
      deck.id,
      checkDeckName(name),
      description,
      countNotes(c, deck.id, now).total,
      now,
    )
    return c.body(null, 204)
  })

  /** What has changed in the deck since this revision was handed in. */
  api.get('/deck_revisions/:id{[0-9]+}', c => {
    const revision = getOwnRevision(c)
    const { total, created, updated } = countNotes(c, revision.deck_id, revision.created_at)
    return c.json({
      id: revision.id,
      deckId: revision.deck_id,
      status: revision.status,
      changes: {
        createdCount: created,
        updatedCount: updated,
        deletedCount: Math.max(0, revision.notes_count + created - total),
      },
    })
  })

  api.post('/deck_revisions/:id{[0-9]+}/unpublish', c => {
    c.var.db
      .prepare(`
        UPDATE deck_revisions SET status = 'unpublished'
        WHERE deck_id = ? AND status IN ('pending', 'approved')`)
      .run(getOwnRevision(c).deck_id)
    return c.body(null, 204)
  })

  api.post('/decks/:id{[0-9]+}/report', async c => {
    const { db, now } = c.var
    const { report_text } = await readBody(c, type({ report_text: string() }))
    db.prepare('INSERT INTO deck_reports (deck_id, user_id, text, created_at) VALUES (?, ?, ?, ?)').run(
      getDeck(c, readId(c)).id,
      getUser(c).id,
      report_text,
      now,
    )
    return c.body(null, 204)
  })
}
