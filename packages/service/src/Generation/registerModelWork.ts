import { createHash } from 'node:crypto'
import type { MiddlewareHandler } from 'hono'
import { boolean, type Infer, optional, record, size, string, type } from 'superstruct'
import { BACK_FIELD, FRONT_FIELD } from '../Cards/NoteContent.ts'
import { getStudent, type Student } from '../Learning/Student.ts'
import { loadEditableDeck } from '../Learning/StudyDeck.ts'
import { checkRoomForCards } from '../Notes/checkRoomForCards.ts'
import { getLanguage } from '../Server/getLanguage.ts'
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

/** What the body of a request asks for. Refused when its deck has no room: nobody should wait for that. */
function readRequest({ db, userId, language }: Student, body: Infer<typeof PromptSchema>): CardRequest {
  const { deck_id: deckId, translation_from: front, translation_to: back } = body
  if (deckId !== undefined) checkRoomForCards(db, userId, loadEditableDeck(db, userId, deckId), 1)
  return {
    text: body.user_prompt,
    formats: [body.card_format],
    count: body.cards_amount,
    language,
    known: deckId === undefined ? [] : listFronts(db, deckId),
    ...(body.card_format === 'translation' && front && back && { languages: { front, back } }),
  }
}

/** Phones that were put aside lose the answer, and ask again when they are taken up. */
const MEMORY_MS = 10 * 60_000

function createPreparation(): MiddlewareHandler<ServiceEnvironment> {
  /** By their request. One that comes again gets the same cards, or waits for them. */
  const made = new Map<string, Promise<MadeCard[]>>()
  return async (c, next) => {
    const student = getStudent(c)
    const body = await readBody(c, PromptSchema, LONGEST_PROMPT)
    const time = c.req.header('CURRENT-TIME')
    const parts = JSON.stringify([student.userId, time, body])
    const key = createHash('sha256').update(parts).digest('base64')
    let cards = made.get(key)
    if (!cards) {
      cards = collectCards(c, readRequest(student, body))
      made.set(key, cards)
      const forget = () => made.delete(key)
      // Without its time a repetition looks like a new wish.
      cards.then(() => setTimeout(forget, time ? MEMORY_MS : 0).unref(), forget)
    }
    c.set('madeCards', await cards)
    await next()
  }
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
  api.use('/notes/ai_bulk_create', createPreparation())

  api.post('/ai_note_templates/:id{[0-9]+}/apply', async c => {
    const template = loadTemplate(c, readId(c))
    const { fields } = await readBody(c, NoteSchema, LONGEST_FIELD)
    const request = { ...template, fields, language: getLanguage(c) }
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
