import { DefaultHeaderKey, getDefaultHeaders } from '@core/API/DefaultHeaders'
import { SessionIdentity } from '@core/API/SessionIdentity'
import { Toast } from '@core/Components/Common/Toast/Toast'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { DeckTemplateId } from '@core/Models/DeckTemplate'
import type { Note } from '@core/Models/Note'
import { LeaveWarning } from '@core/Platform/LeaveWarning'
import type { Result } from '@core/Store/Utils/Completion'
import { createTurns } from '@core/Utils/createTurns'
import { checkIsNoteWithTwoOrMoreCards } from '../Content/noteMeasures'
import type { NoteDraft, NoteForm } from '../Form/NoteForm'
import { FailedNotes } from './FailedNotes'

export type DraftContent = NoteDraft & {
  deckId: DeckId
  templateId: DeckTemplateId
  /** The length of the last picture search, kept because the next note may search before the service answers. */
  searchQuerySize: number
}

/** `sentAt` is the time of the first attempt. With it the service recognises a note that it has already saved. */
type SentNote = { draft: DraftContent; sentAt: string | undefined; error: Error }

type Options = {
  form: NoteForm
  /** Creates the note through the service. Never rejects. */
  create: (draft: DraftContent, sentAt: string | undefined) => Promise<Result<Note>>
  onSaved: (note: Note, draft: DraftContent) => void
  onFailed: (error: Error, draft: DraftContent) => void
  /** Called when the form is ready for the next note. */
  onNext: () => void
}

const CREATED_TOAST_TIMEOUT_MS = 1000

/**
 * Saves the notes of a form in the background, so that the user can write the next one at once. Notes that fail are
 * kept until they are saved or discarded.
 */
export class NoteCreator {
  /** The user who wrote these notes. They are not sent after a sign-out. */
  private readonly session = SessionIdentity.getCurrent()
  private pending = 0
  /** One after the other, since a deck shows and asks its notes in the order in which they arrive. */
  private readonly inTurn = createTurns()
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

    const error = await this.inTurn(() => (this.checkIsSignedIn() ? this.send(draft, sentAt) : undefined))
    this.pending -= 1
    if (error && this.checkIsSignedIn()) this.failed.add({ draft, sentAt, error })
    this.updateLeaveWarning()
  }

  private checkIsSignedIn() {
    return SessionIdentity.isCurrent(this.session)
  }

  private async retry({ draft, sentAt }: SentNote) {
    if (!this.checkIsSignedIn()) return true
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

  /** Warns even with an empty form while notes are being saved: closing the page would lose them. */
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
