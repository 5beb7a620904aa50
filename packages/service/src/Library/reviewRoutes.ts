import { enums, string, type } from 'superstruct'
import { createPerson, PERSON_COLUMNS, type PersonColumns } from '../Accounts/createPerson.ts'
import type { Row } from '../Database/tables.ts'
import { getTime } from '../Server/getTime.ts'
import { getUser } from '../Server/getUser.ts'
import { RequestError } from '../Server/RequestError.ts'
import { readBody } from '../Server/readBody.ts'
import { readId } from '../Server/readQuery.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { readPage } from '../Sharing/exampleContent.ts'
import { createRating, getLibraryDeck, loadRatingBreakdown } from './LibraryDeck.ts'

type ReviewRow = PersonColumns & Row<'library_reviews'> & Row<'users', 'name'>

export function registerReviewRoutes(api: ServiceApp) {
  api.get('/library_decks/:id{[0-9]+}/rating', c => {
    const deck = getLibraryDeck(c, readId(c))
    return c.json({ ...createRating(deck), ratingBreakdown: loadRatingBreakdown(c.var.db, deck.id) })
  })

  api.get('/library_decks/:id{[0-9]+}/reviews', c => {
    const { offset, limit } = readPage(c)
    const reviews = c.var.db
      .prepare(`
        SELECT review.*, users.name, ${PERSON_COLUMNS}
        FROM library_reviews AS review JOIN users ON users.id = review.user_id
        WHERE library_id = ? ORDER BY review.created_at DESC, review.id DESC LIMIT ? OFFSET ?`)
      .all(getLibraryDeck(c, readId(c)).id, limit, offset) as ReviewRow[]
    return c.json(
      reviews.map(({ id, rating, comment, created_at, ...author }) => ({
        id,
        rating,
        comment: comment || null,
        createdAt: new Date(created_at * 1000).toISOString(),
        author: createPerson({ ...author, id: author.user_id }, c.var.origin),
      })),
    )
  })

  /** A user has one review of a deck. A new one replaces it, but stars without a text keep the text written before. */
  api.post('/library_decks/:id{[0-9]+}/rate', async c => {
    const { db } = c.var
    const { rating, comment } = await readBody(c, type({ rating: enums([1, 2, 3, 4, 5]), comment: string() }))
    const [deck, user] = [getLibraryDeck(c, readId(c)), getUser(c)]
    if (deck.author_id === user.id) throw new RequestError(422, 'You cannot rate your own deck')
    db.prepare(`
      INSERT INTO library_reviews (library_id, user_id, rating, comment, created_at) VALUES (?, ?, ?, ?, ?)
      ON CONFLICT (library_id, user_id) DO UPDATE
        SET rating = excluded.rating, comment = ifnull(nullif(excluded.comment, ''), comment),
          created_at = excluded.created_at`).run(deck.id, user.id, rating, comment.trim(), getTime())
    return c.body(null, 204)
  })
}
