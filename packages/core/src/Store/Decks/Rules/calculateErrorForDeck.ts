import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DeckCollaborationState, DeckState } from '@core/Models/DeckEnums'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { checkIsDeckCollaborationActive, checkIsOwnedDeck, type SharedRecord } from './checkIsOwnedDeck'

export type DeckError = { title: string; label: string }

/** The reason why a deck cannot be opened, if any. */
export function calculateErrorForDeck(
  deck: SharedRecord & { isRootDeck: boolean; state: DeckState },
): DeckError | undefined {
  const isOwned = checkIsOwnedDeck(deck)
  const isActive = checkIsDeckCollaborationActive(deck)
  if (!isOwned && !isActive && deck.isRootDeck) {
    const isDeleted = deck.collaboration?.state === DeckCollaborationState.deleted
    return {
      title: CoreI18n.t('Alerts_DeckUnavailable_Title'),
      label: CoreI18n.t(
        isDeleted ? 'Alerts_DeckUnavailable_BodyDeleted' : 'Alerts_DeckUnavailable_BodyDisabled',
      ),
    }
  }
  if (deck.state !== DeckState.processingFailed) return undefined
  return {
    title: CoreI18n.t('Deck_processing_failed'),
    label: CoreI18n.t(
      RemoteConfig.getString('supportEmail')
        ? 'DeckCell_tooltip_deck_processing_failed'
        : 'Errors_SomethingWentWrong',
    ),
  }
}
