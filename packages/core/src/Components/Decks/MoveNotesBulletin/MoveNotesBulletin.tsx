import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck, DeckId } from '@core/Models/Deck'
import type { HierarchyDeck } from '@core/Models/Hierarchy'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { checkIsDeckCollaborationActive } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import { SelectDeckView } from '../SelectDeckView/SelectDeckView'

type Props = {
  isVisible: boolean
  /** The deck that contains the notes. */
  deck: Deck
  numberOfCards: number
  isLoading?: boolean
  onClose: () => void
  onRequestMove: (destinationDeckId: DeckId, destinationDeckName: string) => void
}

type Destination = HierarchyDeck & { treeId: DeckId }

/** The warning, if users lose access or progress. Collaborators keep what stays in the same root deck. */
function getWarning(deck: Deck, treeId: DeckId | undefined, destination: Destination): string | undefined {
  const peopleCount = deck.collaboration.count
  const isShared = checkDeckPermission(deck, 'move_card_note') && checkIsDeckCollaborationActive(deck)
  if (isShared && peopleCount > 0 && destination.treeId !== treeId) {
    return CoreI18n.t('Alerts_MoveNote_LoseProgress', { peopleCount })
  }
  if (destination.algorithmType === deck.algorithmType) return undefined
  return CoreI18n.t('Alerts_MoveNote_DifferentAlgorithmPreset')
}

/** Asks for the deck to move notes to, and for a confirmation when users would lose progress. */
export function MoveNotesBulletin(props: Props) {
  const { isVisible, deck, numberOfCards, isLoading, onClose, onRequestMove } = props
  const treeId = useRootDeck(deck)?.id

  const submit = (destination: Destination) => {
    const move = () => onRequestMove(destination.id, destination.name)
    const body = getWarning(deck, treeId, destination)
    if (!body) return move()
    Alert.confirmDestructive({
      title: CoreI18n.t('Alerts_MoveNote_move_note_title', { numberOfCards }),
      body,
      submit: { title: CoreI18n.t('Common_Move'), onPress: move },
    })
  }
  return (
    <FullScreenBulletin isVisible={isVisible} onClose={onClose} title={CoreI18n.t('SelectLocation_Title')}>
      <SelectDeckView
        mode="move_note"
        deck={deck}
        isLoading={isLoading}
        shouldDisableFolderSelection
        onSubmit={result => {
          const row = result.type === 'hierarchy' ? result.hierarchyRenderable : undefined
          if (row?.deck) submit({ ...row.deck, treeId: row.rootDeckId })
        }}
      />
    </FullScreenBulletin>
  )
}
