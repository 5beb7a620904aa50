import { DeckCollaborationRole } from '@core/Models/DeckEnums'
import { LogError } from '@core/Services/CrashReporting/Log'
import { checkIsOwnedDeck, type SharedRecord } from './checkIsOwnedDeck'

const EDITOR_PERMISSIONS = [
  'add_note',
  'edit_card_note',
  'remove_card_note',
  'duplicate_note',
  'reverse_note',
  'generate_ai_cards',
] as const

/** The actions on a deck that need a permission: editors may change notes, and only owners all else. */
export type DeckPermission =
  | (typeof EDITOR_PERMISSIONS)[number]
  | 'move_card_note'
  | 'add_subdeck'
  | 'move_deck'
  | 'duplicate_deck'
  | 'archive_deck'
  | 'delete_deck'
  | 'rename_deck'
  | 'toggle_sharing'
  | 'edit_collaborators'

const editorPermissions: ReadonlySet<DeckPermission> = new Set(EDITOR_PERMISSIONS)

export function checkDeckPermission(deck: SharedRecord, action: DeckPermission): boolean {
  if (checkIsOwnedDeck(deck)) return true
  if (!deck.collaboration) {
    LogError(new Error('[checkDeckPermission] Deck collaboration is not defined'), {
      extra: { deck, action },
    })
  }
  return deck.collaboration?.role === DeckCollaborationRole.editor && editorPermissions.has(action)
}
