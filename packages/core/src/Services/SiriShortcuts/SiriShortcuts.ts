import { Config } from '@core/Config/Config'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck, DeckId } from '@core/Models/Deck'
import { VoiceShortcuts } from '@core/Platform/VoiceShortcuts'
import { LogError } from '../CrashReporting/Log'

/** The available shortcuts, also listed in `NSUserActivityTypes` of app.config.js. */
export enum SiriShortcut {
  Learn = 'com.reravizav.flashcards.Learn',
}

export enum LearnSiriShortcutUserInfoKey {
  deckId = 'deckId',
}

export const getShortcutId = (deckId: DeckId) => `deck-id-${deckId}`

/** Lets users start a studied deck again by voice. */
export const SiriShortcuts = {
  startLearning: ({ id, name }: Pick<Deck, 'id' | 'name'>) =>
    VoiceShortcuts.donate({
      activityType: SiriShortcut.Learn,
      identifier: getShortcutId(id),
      title: CoreI18n.t('SiriShortcut_StartLearning', { deckName: name }),
      userInfo: { [LearnSiriShortcutUserInfoKey.deckId]: id },
      webpageUrl: `${Config.url}/decks/${id}`,
    }).catch(LogError),
  clearForDecks: (decks: readonly Pick<Deck, 'id'>[]) =>
    VoiceShortcuts.clear(decks.map(({ id }) => getShortcutId(id))).catch(LogError),
  clearAll: () => VoiceShortcuts.clearAll().catch(LogError),
}
