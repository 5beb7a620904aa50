import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Card, CardProgressesMetadata } from '@core/Models/Card'
import type { Deck, DeckId } from '@core/Models/Deck'
import type { Note, NoteId } from '@core/Models/Note'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { create } from 'zustand'
import { NotesAPI } from '../Notes/NotesAPI'
import { createSelectors } from '../Utils/createSelectors'
import { CardProgressesAPI, REVIEW_HISTORY_PAGE_LIMIT } from './CardProgressesAPI'
import type { ReviewHistoryEntry } from './cardMetadataSchemas'

type CardMetadataState = {
  /** The sheet is open while this is set. */
  note?: Note
  deck?: Deck
  /** Cards and their metadata have the same indices. */
  cards?: Card[]
  metadata?: CardProgressesMetadata[]
  activeCardIndex: number
  /** The reviews of the active card. */
  reviewHistory?: ReviewHistoryEntry[]
  hasMoreReviewHistory: boolean
  contentError?: Error
  isLoadingMetadata: boolean
  isLoadingReviewHistory: boolean
  isResettingProgress: boolean
}

type CardMetadataOperations = {
  showCardMetadataBulletin: (note: Note, deck: Deck) => Promise<void>
  closeCardMetadataBulletin: () => void
  setActiveIndex: (index: number) => void
  getActiveCardMetadata: () => CardProgressesMetadata | undefined
  loadCards: (noteId: NoteId, deckId: DeckId) => Promise<void>
  loadCardMetadata: (noteId: NoteId, deckId: DeckId, isSilent?: boolean) => Promise<void>
  reloadCardMetadata: () => void
  getReviewHistory: (id: CardProgressesMetadata['id'], deckId: DeckId, offset?: number) => Promise<void>
  loadMoreReviewHistory: () => void
  /** Calls back as soon as the service has reset the progress. */
  resetProgress: (onSuccess?: () => void) => Promise<void>
  askConfirmationForResetProgress: (onSuccess?: () => void) => void
}

const NO_HISTORY = { reviewHistory: undefined, hasMoreReviewHistory: false, isLoadingReviewHistory: false }

const LOADING_CONTENT = {
  ...NO_HISTORY,
  activeCardIndex: 0,
  metadata: undefined,
  contentError: undefined,
  isLoadingMetadata: true,
}

/** The study history of a note's cards, for the sheet that shows it. */
export const useCardMetadataStore = createSelectors(
  create<CardMetadataState & CardMetadataOperations>((set, get) => {
    // Numbers the requests, so that only the latest answer counts. Earlier ones are for a note or card that is no
    // longer shown, and a reset would affect the wrong card.
    const latest = { content: 0, history: 0 }

    const dropHistory = () => {
      latest.history += 1
      set(NO_HISTORY)
    }
    const loadFirstHistoryPage = () => {
      dropHistory()
      const active = get().getActiveCardMetadata()
      if (active) void get().getReviewHistory(active.id, active.deckId)
    }

    return {
      activeCardIndex: 0,
      hasMoreReviewHistory: false,
      isLoadingMetadata: false,
      isLoadingReviewHistory: false,
      isResettingProgress: false,

      async showCardMetadataBulletin(note, deck) {
        if (get().note?.id === note.id && get().deck?.id === deck.id) return
        AppAnalytics.getInstance().logEvent('view_card_metadata')
        latest.history += 1
        set({ ...LOADING_CONTENT, note, deck })
        await get().loadCards(note.id, deck.id)
      },

      closeCardMetadataBulletin: () => set({ note: undefined }),

      setActiveIndex(index) {
        if (index === get().activeCardIndex) return
        set({ activeCardIndex: index })
        loadFirstHistoryPage()
      },

      getActiveCardMetadata: () => get().metadata?.[get().activeCardIndex],

      async loadCards(noteId, deckId) {
        latest.content += 1
        const request = latest.content
        const { response, error } = await NotesAPI.getCards([noteId], deckId)
        if (request !== latest.content) return
        set(response ? { cards: response.data } : { contentError: error })
        void get().loadCardMetadata(noteId, deckId)
      },

      async loadCardMetadata(noteId, deckId, isSilent = false) {
        latest.content += 1
        const request = latest.content
        set({ isLoadingMetadata: !isSilent })
        const { response, error } = await CardProgressesAPI.getMetadata(noteId, deckId)
        if (request !== latest.content) return
        set({
          isLoadingMetadata: false,
          ...(response ? { metadata: response.data } : { contentError: error }),
        })
        if (response) loadFirstHistoryPage()
      },

      reloadCardMetadata() {
        const { note, deck } = get()
        if (!note || !deck) return
        latest.history += 1
        set(LOADING_CONTENT)
        void get().loadCards(note.id, deck.id)
      },

      async getReviewHistory(id, deckId, offset = 0) {
        latest.history += 1
        const request = latest.history
        set({ isLoadingReviewHistory: true })
        const { response, error } = await CardProgressesAPI.getReviewHistory(id, deckId, offset)
        if (request !== latest.history) return
        if (!response) return set({ isLoadingReviewHistory: false, contentError: error })
        const held = offset === 0 ? [] : (get().reviewHistory ?? [])
        set({
          isLoadingReviewHistory: false,
          reviewHistory: [...held, ...response.data.map(entry => ({ ...entry, id: entry.time }))],
          hasMoreReviewHistory: response.data.length === REVIEW_HISTORY_PAGE_LIMIT,
        })
      },

      loadMoreReviewHistory() {
        const { hasMoreReviewHistory, isLoadingReviewHistory, reviewHistory = [] } = get()
        const active = get().getActiveCardMetadata()
        if (!active || !hasMoreReviewHistory || isLoadingReviewHistory) return
        void get().getReviewHistory(active.id, active.deckId, reviewHistory.length)
      },

      async resetProgress(onSuccess) {
        const { note, deck } = get()
        const active = get().getActiveCardMetadata()
        if (!active || !note || !deck) return
        set({ isResettingProgress: true })
        const { error } = await CardProgressesAPI.resetProgress(active.id, active.deckId)
        if (error) {
          Alert.showError(error)
        } else {
          AppAnalytics.getInstance().logEvent('reset_card_progress')
          onSuccess?.()
          if (get().note === note) await get().loadCardMetadata(note.id, deck.id, true)
        }
        set({ isResettingProgress: false })
      },

      askConfirmationForResetProgress: onSuccess =>
        Alert.confirm({
          title: CoreI18n.t('CardMetadata_ResetProgress_title'),
          body: CoreI18n.t('CardMetadata_ResetProgress_body'),
          submit: { title: CoreI18n.t('Common_Reset'), onPress: () => void get().resetProgress(onSuccess) },
        }),
    }
  }),
)
