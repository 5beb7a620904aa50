import { TTSSettingsBulletin } from '@core/Components/Deck/Settings/TextToSpeech/TTSSettingsBulletin'
import { TTSTutorialBulletin } from '@core/Components/Deck/Settings/TextToSpeech/TTSTutorialBulletin'
import type { DeckId } from '@core/Models/Deck'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { selectDeck } from '@core/Store/Decks/DecksSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { type ReactNode, useState } from 'react'

const { TTSTutorialShown, ttsSettingsShownPerDeck } = SyncStorageKey

/** The explanations of the speech tool: how to mark text, once per device, and the deck's languages, once per deck. */
export function useNoteSpeech(deckId: DeckId) {
  const deck = useAppSelector(selectDeck(deckId))
  const [sheet, setSheet] = useState<'tutorial' | 'languages'>()
  const closeSheet = () => setSheet(undefined)

  const showLanguagesOnce = () => {
    if (SyncStorage.getRecordBool(ttsSettingsShownPerDeck, deckId)) return closeSheet()
    SyncStorage.setRecordBool(ttsSettingsShownPerDeck, deckId, true)
    setSheet('languages')
  }
  const explain = () => {
    if (SyncStorage.getBool(TTSTutorialShown)) return showLanguagesOnce()
    SyncStorage.setBool(TTSTutorialShown, true)
    setSheet('tutorial')
  }

  const sheets: ReactNode = (
    <>
      <TTSTutorialBulletin isVisible={sheet === 'tutorial'} onClose={showLanguagesOnce} />
      {deck && <TTSSettingsBulletin isVisible={sheet === 'languages'} deck={deck} onClose={closeSheet} />}
    </>
  )
  return { onTTSPress: explain, sheets }
}
