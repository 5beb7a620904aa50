import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { useEffect, useRef } from 'react'
import { useRootDeck } from '../../Decks/hooks/useRootDeck'
import { useRootDeckDescendants } from '../../Decks/hooks/useRootDeckDescendants'
import { checkDeckPermission } from '../../Decks/Rules/checkDeckPermission'
import { checkIsDeckImportingNotes, checkIsNotesImportingInDecks } from '../checkIsNotesImportingInDecks'

/** Whether notes are being imported into any deck of this deck's tree. */
export function useIsNotesImportingInRootTree(deck: Deck): boolean {
  const rootDeck = useRootDeck(deck)
  const descendants = useRootDeckDescendants(rootDeck)
  return checkIsNotesImportingInDecks(rootDeck ? [rootDeck, ...descendants] : descendants)
}

export function useImportNotesProgress(deck: Deck) {
  const isNotesImporting = checkIsDeckImportingNotes(deck.state)
  const wasNotesImporting = useRef(isNotesImporting)
  useEffect(() => {
    wasNotesImporting.current = isNotesImporting
  })
  const counters = deck.notesImportCounters

  return {
    isNotesImporting,
    isNotesImportingInRootTree: useIsNotesImportingInRootTree(deck),
    canImportNotes: checkDeckPermission(deck, 'add_note'),
    /** Only browsers show the progress. */
    importProgress:
      IS_WEB && isNotesImporting && counters
        ? CoreI18n.t('NotesImport_ImportingNotes_badge_labelWithCounter', {
            importedNotesCount: counters.processed,
            totalImportingNotesCount: counters.total,
          })
        : undefined,
    /** True for a single render after the import has ended. */
    isNotesImportingFinished: !isNotesImporting && wasNotesImporting.current,
  }
}
