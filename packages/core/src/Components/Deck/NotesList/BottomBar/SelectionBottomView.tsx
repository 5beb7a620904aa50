import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { ActionButton } from '@core/Components/Notes/ActionButton'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useEndByBackButton } from '@core/DesignSystem/Hooks/useEndByBackButton'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { MoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Text } from '@core/DesignSystem/Text/Text'
import { type StyleContext, useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'
import { checkIsWide } from '../../General/checkIsWide'
import { MAX_SELECTED_CARDS_COUNT } from '../Selection/notesSelection'
import { useNotesListStore, useNotesListStoreApi } from '../Store/NotesListStore'
import { useSelectActions } from './useSelectActions'

type Props = {
  deck: Deck
  shownNotes: readonly Note[]
  isSelectAllVisible: boolean
  onFreezeUnfreezeComplete: () => void
  onReverseUnreverseComplete: () => void
}

/** The size of the selection, and the actions for it. */
export function SelectionBottomView({ isSelectAllVisible, ...props }: Props) {
  const { bottom } = useSafeAreaInsets()
  const styles = useStylesArgs(createStyles, [bottom])
  const isWide = checkIsWide(useStyleContext())
  const [isMenuVisible, { show, hide }] = useIsVisible()
  const { resetSelectedNotes, selectAllNotes } = useNotesListStoreApi().getState()
  useEndByBackButton(true, resetSelectedNotes)
  const isSelectAll = useNotesListStore(state => state.isSelectAllActive)
  const numberOfCards = useNotesListStore(state => state.selectedNotes.totalNumberOfCards)
  const actions = useSelectActions(props)

  return (
    <View style={styles.bar}>
      <View style={styles.barContent}>
        <View style={styles.selection}>
          <TouchableIcon
            accessibilityLabel="selection_close_icon"
            spokenName={CoreI18n.t('Common_Close')}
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
              style={styles.selectAll}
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
              spokenName={CoreI18n.t('Common_more')}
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

const createStyles = (bottomInset: number) => (context: StyleContext) => {
  const { colors, fonts } = context
  return StyleSheet.create({
    bar: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      alignItems: 'center',
      paddingBottom: bottomInset,
      borderTopWidth: 1,
      borderTopColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
    },
    barContent: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: Spacing.Three,
      width: '100%',
      maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined,
      minHeight: 64,
      paddingHorizontal: Spacing.Four,
    },
    selection: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: Spacing.Three },
    count: { flexShrink: 1 },
    countText: { ...fonts.button[checkIsWide(context) ? 'medium' : 'small'], color: colors.text.primary },
    limit: { ...fonts.caption.small, color: colors.text.secondary },
    selectAll: { alignSelf: 'center' },
    actions: { flexDirection: 'row', gap: Spacing.One },
  })
}
