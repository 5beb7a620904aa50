import { DefaultHeaderKey, getDefaultHeaders } from '@core/API/DefaultHeaders'
import { SessionIdentity } from '@core/API/SessionIdentity'
import { Toast } from '@core/Components/Common/Toast/Toast'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { DeckTemplateId } from '@core/Models/DeckTemplate'
import type { Note } from '@core/Models/Note'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import type { Result } from '@core/Store/Utils/Completion'
import { checkIsNoteWithTwoOrMoreCards } from '../Content/noteMeasures'
import type { NoteDraft, NoteForm } from '../Form/NoteForm'
import { FailedNotes } from './FailedNotes'

export type DraftContent = NoteDraft & {
  deckId: DeckId
  templateId: DeckTemplateId
  /** Of the last search for pictures. The next note may search before the service has answered. */
  searchQuerySize: number
}

/** By the time of the first attempt the service knows a note again whose answer was lost. */
type SentNote = { draft: DraftContent; sentAt: string | undefined; error: Error }

type Options = {
  form: NoteForm
  /** Asks the service for the note. It never rejects. */
  create: (draft: DraftContent, sentAt: string | undefined) => Promise<Result<Note>>
  onSaved: (note: Note, draft: DraftContent) => void
  onFailed: (error: Error, draft: DraftContent) => void
  /** The form is ready for the next note. */
  onNext: () => void
}

const CREATED_TOAST_TIMEOUT_MS = 1000

/**
 * Saves the notes of one form, which is free for the next note at once: the service answers while that one is being
 * written. A note that fails is kept until it is saved or given up.
 */
export class NoteCreator {
  /** The user who wrote these notes. After a sign-out they are not sent. */
  private readonly session = SessionIdentity.getCurrent()
  private pending = 0
  /** All notes so far have their answers: those that failed are offered again in the order in which they were written. */
  private answered: Promise<unknown> = Promise.resolve()
  private readonly failed: FailedNotes<SentNote>
  private stopLeaveWarning: (() => void) | undefined

  constructor(private readonly options: Options) {
    this.failed = new FailedNotes({
      retry: note => this.retry(note),
      onChange: () => this.updateLeaveWarning(),
    })
  }

  async save(draft: DraftContent) {
    const sentAt = getDefaultHeaders()[DefaultHeaderKey.currentTime]
    this.startNext(draft)
    this.pending += 1
    this.updateLeaveWarning()

    const earlier = this.answered
    const request = this.send(draft, sentAt)
    this.answered = Promise.all([earlier, request])
    const error = await request
    if (error) await earlier
    this.pending -= 1
    if (error && SessionIdentity.isCurrent(this.session)) this.failed.add({ draft, sentAt, error })
    this.updateLeaveWarning()
  }

  private async retry({ draft, sentAt }: SentNote) {
    if (!SessionIdentity.isCurrent(this.session)) return true
    const error = await this.send(draft, sentAt)
    if (!error) this.showCreated(draft)
    return !error
  }

  private async send(draft: DraftContent, sentAt: string | undefined) {
    const { data: note, error } = await this.options.create(draft, sentAt)
    if (error) this.options.onFailed(error, draft)
    else this.options.onSaved(note, draft)
    return error
  }

  /** The form may be empty while notes are still on their way: a page that closes would take them along. */
  private updateLeaveWarning() {
    const isNeeded = this.pending > 0 || !this.failed.isEmpty
    if (isNeeded) this.stopLeaveWarning ??= LeaveWarning.listen()
    else {
      this.stopLeaveWarning?.()
      this.stopLeaveWarning = undefined
    }
  }

  private showCreated(draft: DraftContent) {
    Toast.show?.({
      id: 'note_created',
      title: CoreI18n.t('AddNoteToast_CardCreated', { count: checkIsNoteWithTwoOrMoreCards(draft) ? 2 : 1 }),
      timeout: CREATED_TOAST_TIMEOUT_MS,
    })
  }

  private startNext(draft: DraftContent) {
    const { form, onNext } = this.options
    this.showCreated(draft)
    const fields = Object.fromEntries(Object.keys(draft.fields).map(id => [id, '']))
    form.reset({ fields, attachments: {}, isReverseModeEnabled: draft.isReverseModeEnabled })
    onNext()
  }
}
