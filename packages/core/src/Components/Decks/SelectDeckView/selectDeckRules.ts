import { checkIsDeckProcessingFailed } from '@core/Components/DeckList/DeckCell/checkIsDeckProcessing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import type { HierarchyDeck } from '@core/Models/Hierarchy'
import { checkDeckPermission, type DeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { checkIsDeckCollaborationActive, checkIsOwnedDeck } from '@core/Store/Decks/Rules/checkIsOwnedDeck'
import type { LightHierarchyRenderable } from '../HierarchyCell/calculateLightHierarchyRenderable'
import { getDescendantIds } from '../HierarchyCell/getDescendantIds'

/** The purpose of the selection. */
export type SelectDeckMode = 'select_deck' | 'move_deck' | 'duplicate_deck' | 'move_note' | 'duplicate_note'

export type SelectDeckResult =
  | { type: 'topLevel' }
  | { type: 'archive' }
  | { type: 'hierarchy'; hierarchyRenderable: LightHierarchyRenderable }

/** The permission that the user needs for the selected deck. */
const PERMISSIONS: Record<SelectDeckMode, DeckPermission | undefined> = {
  select_deck: undefined,
  move_deck: 'move_deck',
  duplicate_deck: 'duplicate_deck',
  move_note: 'move_card_note',
  duplicate_note: 'duplicate_note',
}

export const checkIsDeckMode = (mode: SelectDeckMode) => mode === 'move_deck' || mode === 'duplicate_deck'

type Source = { mode: SelectDeckMode; sourceId: DeckId | undefined }

/** Notes cannot move to the deck that holds them, and decks cannot go into themselves or their nested decks. */
export function getBlockedIds(decks: readonly HierarchyDeck[], { mode, sourceId }: Source): Set<DeckId> {
  if (mode === 'duplicate_note' || mode === 'select_deck' || sourceId === undefined) return new Set()
  if (mode === 'move_note') return new Set([sourceId])
  const find = (nodes: readonly HierarchyDeck[]): HierarchyDeck | undefined => {
    for (const node of nodes) {
      const found = node.id === sourceId ? node : find(node.children)
      if (found) return found
    }
  }
  const source = find(decks)
  return new Set([sourceId, ...(source ? getDescendantIds(source) : [])])
}

export function checkIsTargetDisabled(target: HierarchyDeck, mode: SelectDeckMode, blockedIds: Set<DeckId>) {
  const permission = PERMISSIONS[mode]
  return (
    blockedIds.has(target.id) ||
    checkIsDeckProcessingFailed(target.state) ||
    (!checkIsOwnedDeck(target) && !checkIsDeckCollaborationActive(target)) ||
    (permission !== undefined && !checkDeckPermission(target, permission))
  )
}

/** Other users' decks and the moved or copied deck cannot be unfolded. */
export const checkIsExpandDisabled = (target: HierarchyDeck, { mode, sourceId }: Source): boolean =>
  !checkDeckPermission(target, 'duplicate_deck') || (checkIsDeckMode(mode) && target.id === sourceId)

function getPlaceName(selection: SelectDeckResult): string {
  if (selection.type === 'archive') return CoreI18n.t('DecksArchive_title')
  if (selection.type === 'topLevel') return CoreI18n.t('MoveDeck_button_decks_title')
  const { folder, deck } = selection.hierarchyRenderable
  return folder ? folder.name : deck.name
}

export function getMoveButtonTitle(mode: SelectDeckMode, selection: SelectDeckResult | undefined): string {
  if (mode === 'duplicate_deck') return CoreI18n.t('Duplicate_deck_title')
  if (!selection) return CoreI18n.t(mode === 'duplicate_note' ? 'Common_Duplicate' : 'Common_Move')
  const deckName = getPlaceName(selection)
  return mode === 'duplicate_note'
    ? CoreI18n.t('DuplicateNote_button_title', { deckName })
    : CoreI18n.t('MoveDeck_button_title', { deckName })
}
