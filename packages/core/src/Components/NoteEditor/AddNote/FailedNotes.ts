import { checkIsRefusal } from '@core/API/APIError'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'

/** If the service refuses the note, as without permission or in a full deck, the alert shows its reason. */
const getReason = (error: Error) =>
  checkIsRefusal(error) && error.isInternal
    ? error.message || error.title
    : CoreI18n.t('Alert_InstantCardCreationError_body')

type Options<Item> = {
  /** Tries to save the note again, and returns whether that worked. */
  retry: (note: Item) => Promise<boolean>
  onChange: () => void
}

/** Notes that failed to save in the background. Each is kept until it is saved or discarded. */
export class FailedNotes<Item extends { error: Error }> {
  private readonly notes: Item[] = []

  constructor(private readonly options: Options<Item>) {}

  get isEmpty() {
    return this.notes.length === 0
  }

  add(note: Item) {
    this.notes.push(note)
    if (this.notes.length > 1) return
    // Another alert may replace this one, and the dismiss key closes it without an answer.
    Alert.addListener('onClose', this.offerRetry)
    this.offerRetry()
  }

  /** Offers one failed note at a time, each in its own alert. */
  private readonly offerRetry = () => {
    const [note] = this.notes
    if (note === undefined) return
    Alert.confirm({
      title: CoreI18n.t('Alert_InstantCardCreationError_title'),
      body: getReason(note.error),
      cancelButtonTitle: CoreI18n.t('Common_Discard'),
      onCancel: () => this.settle(note),
      submit: {
        title: CoreI18n.t('Common_Retry'),
        onPressWithLoading: async done => {
          const isSaved = await this.options.retry(note)
          done(isSaved)
          if (isSaved) this.settle(note)
        },
      },
    })
  }

  private settle(note: Item) {
    // The alert may have been closed and opened again during the retry.
    if (this.notes[0] !== note) return
    this.notes.shift()
    if (this.isEmpty) Alert.removeListener('onClose', this.offerRetry)
    this.options.onChange()
    this.offerRetry()
  }
}
