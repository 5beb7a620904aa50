import { useResetNotesFilters } from '@core/Components/Deck/NotesList/Paging/useResetNotesFilters'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import type { AlgorithmPreset } from '@core/Models/DeckEnums'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { updateAlgorithmPresetAction } from '@core/Store/Decks/DecksActions'
import { selectLightHierarchy } from '@core/Store/Decks/DecksSelectors'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'
import { getRootDeckDescendantsIds } from '@core/Store/Decks/hooks/useRootDeckDescendants'
import { checkDeckAlgorithmsConflict } from '@core/Store/Decks/Rules/checkDeckAlgorithmsConflict'
import { checkIsDeckStudied } from '@core/Store/Decks/Rules/checkIsDeckStudied'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useRequest } from '@core/Store/Utils/useRequest'
import { getAlgorithmPresetTitle } from './algorithmPresets'

/** Where the user made the choice, for analytics. */
export type PresetSource = 'algorithm_settings' | 'deck_general'

/**
 * Changes how a deck and all decks of its tree are studied. Progress cannot be converted between fast review and spaced
 * repetition, so users with progress are asked first.
 */
export function useUpdateAlgorithmPreset(deck: Deck, source: PresetSource) {
  const [updatePreset] = useRequest(updateAlgorithmPresetAction)
  const { resetNotesFilters } = useResetNotesFilters(deck.id)
  const rootDeck = useRootDeck(deck) ?? deck
  // The hierarchy also contains decks in folders.
  const isNested = getRootDeckDescendantsIds(rootDeck.id, useAppSelector(selectLightHierarchy)).length > 0

  return (algorithmPreset: AlgorithmPreset, onStart: () => void) => {
    const update = () => {
      onStart()
      AppAnalytics.getInstance().logEvent('algorithm_preset_changed', {
        type: algorithmPreset,
        placement: source,
      })
      updatePreset({ deckId: deck.id, algorithmPreset }, { onSuccess: () => resetNotesFilters() })
    }
    const isProgressLost =
      checkDeckAlgorithmsConflict(deck.algorithmPreset, algorithmPreset) && checkIsDeckStudied(rootDeck)
    if (!isProgressLost) return update()

    Alert.confirm({
      title: CoreI18n.t('DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmAlertTitle'),
      body: isNested
        ? CoreI18n.t('DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmNestedDeckAlertSubtitle', {
            algorithm: getAlgorithmPresetTitle(algorithmPreset),
          })
        : CoreI18n.t('DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmAlertSubtitle'),
      submit: {
        title: CoreI18n.t('DeckInfo_Settings_AlgorithmPresetBulletin_switchAlgorithmAlertSwitchButton'),
        onPress: update,
      },
    })
  }
}
