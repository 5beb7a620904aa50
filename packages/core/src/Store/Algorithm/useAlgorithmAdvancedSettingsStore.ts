import { Toast } from '@core/Components/Common/Toast/Toast'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import { AlgorithmPreset } from '@core/Models/DeckEnums'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { create } from 'zustand'
import { createSelectors } from '../Utils/createSelectors'
import { StoreRegistry } from '../Utils/StoreRegistry'
import { getAlgorithmSettingsAction, updateAlgorithmSettingsAction } from './AlgorithmActions'
import type { AlgorithmSettings } from './AlgorithmAPI'
import { applyTypedTexts, type GraduatedPhaseField, type TypedTexts } from './graduatedPhase'

type State = {
  /** Whose settings these are. An answer for another deck is dropped. */
  deckId?: DeckId
  /** What is edited. There is nothing to edit or to save before the deck's own settings have come. */
  algorithmSettings?: AlgorithmSettings
  /** As they were loaded or saved last. */
  oldAlgorithmSettings?: AlgorithmSettings
  typedTexts: TypedTexts
  isSettingsChanged: boolean
  isLoading: boolean
  loadingError?: Error
}

type Operations = {
  loadAlgorithmSettings: (deckId: DeckId) => void
  /** Saves what is in the fields too, also in the one that still has the focus. */
  saveAlgorithmSettings: () => void
  updateAlgorithmSettingsState: (changes: Partial<AlgorithmSettings>) => void
  typeText: (field: GraduatedPhaseField, text: string) => void
  /** A mere visit of a field counts as a change: whoever saves then keeps the values as settings of their own. */
  visitField: () => void
  /** Takes the typed texts over, within their bounds. */
  commitTypedTexts: () => void
  resetState: () => void
}

const INITIAL_STATE = {
  deckId: undefined,
  algorithmSettings: undefined,
  oldAlgorithmSettings: undefined,
  typedTexts: {},
  isSettingsChanged: false,
  isLoading: false,
  loadingError: undefined,
} satisfies State

/** The preset is not edited: it follows from the saving. */
function describeChanges(old: AlgorithmSettings, edited: AlgorithmSettings) {
  const updatedValues = (Object.keys(edited) as (keyof AlgorithmSettings)[]).filter(
    field => field !== 'algorithmPreset' && edited[field] !== old[field],
  )
  const pick = (settings: AlgorithmSettings) =>
    Object.fromEntries(updatedValues.map(field => [field, settings[field]]))
  return { updatedValues, oldValues: pick(old), newValues: pick(edited) }
}

/** The settings of the one deck whose advanced settings are open. */
export const useAlgorithmAdvancedSettingsStore = createSelectors(
  create<State & Operations>((set, get) => {
    // Each load and each closing starts a new visit. What an earlier one asked for no longer counts.
    let visit = 0
    const startVisit = (state: Partial<State>) => {
      visit += 1
      set({ ...INITIAL_STATE, ...state })
      const thisVisit = visit
      return () => thisVisit === visit
    }

    return {
      ...INITIAL_STATE,

      loadAlgorithmSettings(deckId) {
        const checkIsCurrent = startVisit({ deckId, isLoading: true })
        const action = getAlgorithmSettingsAction({
          deckId,
          onComplete({ data, error }) {
            if (!checkIsCurrent()) return
            set({
              algorithmSettings: data,
              oldAlgorithmSettings: data,
              loadingError: error,
              isLoading: false,
            })
          },
        })
        StoreRegistry.getStore().dispatch(action)
      },

      saveAlgorithmSettings() {
        get().commitTypedTexts()
        const { deckId, algorithmSettings: edited, oldAlgorithmSettings: old, isLoading } = get()
        if (deckId === undefined || !edited || !old || isLoading) return
        AppAnalytics.getInstance().logEvent('update_algorithm_settings', describeChanges(old, edited))

        const algorithmSettings = { ...edited, algorithmPreset: AlgorithmPreset.custom }
        const savedVisit = visit
        // Until the service has them the settings count as changed: whoever leaves meanwhile is asked.
        set({ isLoading: true })
        const action = updateAlgorithmSettingsAction({
          deckId,
          algorithmSettings,
          onComplete({ error }) {
            if (error) Alert.showError(error)
            else Toast.show?.({ title: CoreI18n.t('AlgorithmSettings_algorithm_updated') })
            if (savedVisit !== visit) return
            set({ isLoading: false })
            if (error) return
            const { algorithmSettings: latest, typedTexts } = get()
            const isEditedSince = latest !== edited || Object.keys(typedTexts).length > 0
            set({ oldAlgorithmSettings: algorithmSettings, isSettingsChanged: isEditedSince })
          },
        })
        StoreRegistry.getStore().dispatch(action)
      },

      updateAlgorithmSettingsState(changes) {
        const { algorithmSettings } = get()
        if (!algorithmSettings) return
        set({ algorithmSettings: { ...algorithmSettings, ...changes }, isSettingsChanged: true })
      },

      typeText: (field, text) =>
        set(({ typedTexts }) => ({ typedTexts: { ...typedTexts, [field]: text }, isSettingsChanged: true })),

      visitField: () => set({ isSettingsChanged: true }),

      commitTypedTexts() {
        const { algorithmSettings, typedTexts } = get()
        // The field that had the focus while its text was saved is left later.
        if (!algorithmSettings || Object.keys(typedTexts).length === 0) return
        get().updateAlgorithmSettingsState(applyTypedTexts(algorithmSettings, typedTexts))
        set({ typedTexts: {} })
      },

      resetState: () => void startVisit({}),
    }
  }),
)
