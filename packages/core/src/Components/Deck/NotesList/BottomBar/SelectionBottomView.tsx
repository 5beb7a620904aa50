import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { MoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { View } from 'react-native'
import { checkIsWide } from '../../General/checkIsWide'
import { MAX_SELECTED_CARDS_COUNT } from '../Selection/notesSelection'
import { useNotesListStore, useNotesListStoreApi } from '../Store/NotesListStore'
import { ActionButton } from './ActionButton'
import { createStyles } from './createStyles'
import { useSelectActions } from './useSelectActions'

type Props = {
  deck: Deck
  shownNotes: readonly Note[]
  isSelectAllVisible: boolean
  onFreezeUnfreezeComplete: () => void
  onReverseUnreverseComplete: () => void
}

/** How much is selected, and what can be done to it. */
export function SelectionBottomView({ isSelectAllVisible, ...props }: Props) {
  const { bottom } = useSafeAreaInsets()
  const styles = useStylesArgs(createStyles, [bottom])
  const isWide = checkIsWide(useStyleContext())
  const [isMenuVisible, { show, hide }] = useIsVisible()
  const { resetSelectedNotes, selectAllNotes } = useNotesListStoreApi().getState()
  const isSelectAll = useNotesListStore(state => state.isSelectAllActive)
  const numberOfCards = useNotesListStore(state => state.selectedNotes.totalNumberOfCards)
  const actions = useSelectActions(props)

  return (
    <View style={styles.bar}>
      <View style={styles.barContent}>
        <View style={styles.selection}>
          <TouchableIcon
            accessibilityLabel="selection_close_icon"
            icon={CloseIcon}
            hitSlop={10}
            shortcutType={ShortcutType.Close}
            onPress={resetSelectedNotes}
          />
          <View style={styles.count} aria-live="polite">
            <Text style={styles.countText} numberOfLines={2}>
              {isSelectAll
                ? CoreI18n.t('SelectActions_all_cards_selected')
                : CoreI18n.t('SelectActions_Cards_count', { numberOfCards })}
            </Text>
            {!isSelectAll && numberOfCards >= MAX_SELECTED_CARDS_COUNT && (
              <Text style={styles.limit}>{CoreI18n.t('Max_cards_selected')}</Text>
            )}
          </View>
          {isSelectAllVisible && (
            <Button
              accessibilityLabel="select_all_button"
              title={CoreI18n.t('SelectActions_select_all_title')}
              type="secondary"
              shape="rounded"
              size="xSmall"
              onPress={() => selectAllNotes(props.shownNotes)}
            />
          )}
        </View>
        {isWide ? (
          <View style={styles.actions}>
            {actions.map(item => (
              <ActionButton key={item.accessibilityLabel} item={item} />
            ))}
          </View>
        ) : (
          <ActionsPopup
            isVisible={isMenuVisible}
            onClose={hide}
            items={actions}
            popoverVerticalAlignment="up"
            popoverHorizontalAlignment="left"
          >
            <TouchableIcon
              accessibilityLabel="select_action_button"
              icon={MoreIcon}
              hitSlop={10}
              onPress={show}
            />
          </ActionsPopup>
        )}
      </View>
    </View>
  )
}
