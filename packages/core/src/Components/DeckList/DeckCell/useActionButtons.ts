import { AddIcon, ArchiveIcon, DeleteIcon, MoveIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { checkDeckPermission } from '@core/Store/Decks/Rules/checkDeckPermission'
import { useMemo } from 'react'
import type { HomeCellAction } from '../BaseHomeCell/HomeCellAction'

export type DeckActions = {
  onAddSubdeckPress: (deck: Deck) => void
  onMovePress: (deck: Deck) => void
  onArchivePress: (deck: Deck) => void
  onDeletePress: (deck: Deck) => void
}

type Args = DeckActions & { deck: Deck; nestingLevel: number; areAllActionsExceptDeleteDisabled: boolean }

export function useActionButtons(args: Args): HomeCellAction[] {
  const { deck, nestingLevel, areAllActionsExceptDeleteDisabled } = args
  const { onAddSubdeckPress, onMovePress, onArchivePress, onDeletePress } = args

  return useMemo(() => {
    const checkIsDisabled = (permission: 'add_subdeck' | 'move_deck' | 'archive_deck') =>
      areAllActionsExceptDeleteDisabled || !checkDeckPermission(deck, permission)
    return [
      {
        title: CoreI18n.t('DeckInfo_Settings_DeckSection_addSubdeck'),
        icon: AddIcon,
        onPress: () => onAddSubdeckPress(deck),
        isDisabled: checkIsDisabled('add_subdeck'),
      },
      {
        title: CoreI18n.t('DeckInfo_Settings_DeckSection_moveDeck'),
        icon: MoveIcon,
        onPress: () => onMovePress(deck),
        isDisabled: checkIsDisabled('move_deck'),
      },
      {
        title: CoreI18n.t('DeckInfo_Settings_DeckSection_archive'),
        icon: ArchiveIcon,
        onPress: () => onArchivePress(deck),
        isDisabled: checkIsDisabled('archive_deck'),
      },
      {
        title: CoreI18n.t('DeckInfo_Settings_DeckSection_deleteDeck'),
        icon: DeleteIcon,
        type: 'destructive',
        onPress: () => onDeletePress(deck),
        // Removing a shared root deck only removes it from the user's list; its owner keeps it.
        isDisabled: nestingLevel > 0 && !checkDeckPermission(deck, 'delete_deck'),
      },
    ]
  }, [
    deck,
    nestingLevel,
    areAllActionsExceptDeleteDisabled,
    onAddSubdeckPress,
    onMovePress,
    onArchivePress,
    onDeletePress,
  ])
}
