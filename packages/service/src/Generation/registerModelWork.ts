import { createHash } from 'node:crypto'
import type { MiddlewareHandler } from 'hono'
import { boolean, optional, record, size, string, type } from 'superstruct'
import { BACK_FIELD, FRONT_FIELD } from '../Cards/NoteContent.ts'
import { getStudent } from '../Learning/Student.ts'
import { loadEditableDeck } from '../Learning/StudyDeck.ts'
import { checkRoomForCards } from '../Notes/checkRoomForCards.ts'
import { getUser } from '../Server/getUser.ts'
import { readBody } from '../Server/readBody.ts'
import { readId } from '../Server/readQuery.ts'
import type { ServiceApp, ServiceContext, ServiceEnvironment } from '../Server/ServiceContext.ts'
import type { CardRequest, MadeCard } from './CardMaker.ts'
import { LONGEST_PROMPT, PromptSchema } from './generationRoutes.ts'
import { listFronts } from './saveCards.ts'
import { loadTemplate } from './Templates/noteTemplates.ts'

/** The app gives up after two minutes and asks again. It gets what there is before. */
const LONGEST_MS = 100_000

/** All cards that come in time. An error counts only when there are none. */
async function collectCards({ var: { cardMaker } }: ServiceContext, request: CardRequest) {
  const cards: MadeCard[] = []
  const signal = AbortSignal.timeout(LONGEST_MS)
  try {
    for await (const card of cardMaker.makeCards(request, signal)) cards.push(card)
  } catch (error) {
    if (!cards.length) throw error
  }
  return cards
}

/** Requests whose cards are being made. One that comes again meanwhile waits for the same cards. */
const running = new Map<string, Promise<MadeCard[]>>()

const prepareCards: MiddlewareHandler<ServiceEnvironment> = async (c, next) => {
  const { db, userId } = getStudent(c)
  const body = await readBody(c, PromptSchema, LONGEST_PROMPT)
  if (body.deck_id !== undefined) checkRoomForCards(db, userId, loadEditableDeck(db, userId, body.deck_id), 1)
  const { translation_from: front, translation_to: back } = body
  const request: CardRequest = {
    text: body.user_prompt,
    formats: [body.card_format],
    count: body.cards_amount,
    known: body.deck_id === undefined ? [] : listFronts(db, body.deck_id),
    ...(body.card_format === 'translation' && front && back && { languages: { front, back } }),
  }
  const parts = JSON.stringify([userId, c.req.header('CURRENT-TIME'), body])
  const key = createHash('sha256').update(parts).digest('base64')
  const cards = running.get(key) ?? collectCards(c, request).finally(() => running.delete(key))
  running.set(key, cards)
  c.set('madeCards', await cards)
  await next()
}

const LONGEST_FIELD = 100_000
const FieldsSchema = record(string(), size(string(), 0, LONGEST_FIELD))
const NoteSchema = type({ fields: FieldsSchema, reverse: optional(boolean()) })
const PromptToImproveSchema = type({
  prompt: size(string(), 1, LONGEST_FIELD),
  front_side: size(string(), 0, LONGEST_FIELD),
  back_side: size(string(), 0, LONGEST_FIELD),
})

/** What takes a language model as long as it takes. It happens before a change has its turn, or changes nothing. */
export function registerModelWork(api: ServiceApp) {
  api.use('/notes/ai_bulk_create', prepareCards)

  api.post('/ai_note_templates/:id{[0-9]+}/apply', async c => {
    const template = loadTemplate(c, readId(c))
    const { fields } = await readBody(c, NoteSchema, LONGEST_FIELD)
    const request = { ...template, fields, language: c.req.header('APP-LANGUAGE')?.slice(0, 2) ?? 'en' }
    return c.json({ fields: await c.var.cardMaker.rewriteNote(request, AbortSignal.timeout(LONGEST_MS)) })
  })

  api.patch('/ai_note_templates/improve', async c => {
    getUser(c)
    const { prompt, front_side, back_side } = await readBody(c, PromptToImproveSchema, LONGEST_FIELD)
    const fields = { [FRONT_FIELD]: front_side, [BACK_FIELD]: back_side }
    const signal = AbortSignal.timeout(LONGEST_MS)
    return c.json({ prompt: await c.var.cardMaker.improvePrompt(prompt, fields, signal) })
  })
}
