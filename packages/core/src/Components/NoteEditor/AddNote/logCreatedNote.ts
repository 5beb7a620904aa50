import { CardSideKey } from '@core/Models/Card'
import type { DeckId } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { sortAndDedupeRichTools } from '@core/Services/Analytics/deckAnalytics'
import { getAppliedRTEFormats } from '@core/Store/Decks/Rules/getAppliedRTEFormats'
import { TempStorage } from '@core/Store/Utils/TempStorage'
import { NO_ATTACHMENTS } from '../Attachments/fieldAttachments'
import { prepareFieldsBeforeSending } from '../Content/fieldContent'
import { getNumberOfClozes, getNumberOfIO, getPercentOfAIIO, getTTSInfo } from '../Content/noteMeasures'
import type { NoteDraft } from '../Form/NoteForm'

export type DraftContent = NoteDraft & {
  deckId: DeckId
  /** The length of the last picture search, kept because the next note may search before the service answers. */
  searchQuerySize: number
}

const toOption = (isOn: boolean) => (isOn ? 'on' : 'off')

export function logCreatedNote(note: Note, draft: DraftContent) {
  const { fields, attachments } = draft
  const formats = getAppliedRTEFormats(fields, attachments)
  const frontAttachments = attachments[CardSideKey.front] ?? NO_ATTACHMENTS
  const speech = getTTSInfo(fields[CardSideKey.front], fields[CardSideKey.back])
  const analytics = AppAnalytics.getInstance()
  analytics.logEvent('note_added', {
    rte_applied: formats,
    reverse_card: toOption(draft.isReverseModeEnabled),
    cloze: getNumberOfClozes(prepareFieldsBeforeSending(fields)[CardSideKey.front]),
    image_occlusion: getNumberOfIO(frontAttachments),
    ai_io: getPercentOfAIIO(frontAttachments),
    ai_tts: speech.tags,
    ai_tts_characters: speech.characters,
    ai_template_used: TempStorage.wasAITemplateUsed,
  })
  analytics.logEvent('card_added', {
    card_id: String(note.id),
    deck_id: String(draft.deckId),
    applied_rich_tool: sortAndDedupeRichTools(formats),
    type: note.source ?? 'added',
  })
}

export function logSearchedPicture({ attachments, searchQuerySize }: DraftContent) {
  const pictures = Object.values(attachments).flat()
  if (pictures.some(({ source }) => source === 'search')) {
    AppAnalytics.getInstance().logEvent('unsplash_image_saved', { searchQuerySize })
  }
}

export function logFailedNote(error: Error, { fields, attachments, isReverseModeEnabled }: DraftContent) {
  AppAnalytics.getInstance().logEvent('card_add_failed', {
    error: error.message,
    rte_applied: getAppliedRTEFormats(fields, attachments),
    reverse_applied: toOption(isReverseModeEnabled),
  })
}
