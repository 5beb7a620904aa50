import { ActionButton } from '@core/Components/Notes/ActionButton'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { DeleteIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'

type Props = {
  countOfSelectedNotes: number
  onCancelSelection: () => void
  onRequestDeleteSelectedNotes: () => void
}

/** The bar at the lower edge while notes are selected. */
export function AIGenerationSelectionView(props: Props) {
  const { bottom } = useSafeAreaInsets()
  const styles = useStylesArgs(createStyles, [bottom])
  return (
    <View style={styles.bar}>
      <View style={styles.content}>
        <TouchableIcon
          accessibilityLabel="selection_close_icon"
          spokenName={CoreI18n.t('Common_Cancel')}
          icon={CloseIcon}
          hitSlop={10}
          shortcutType={ShortcutType.Close}
          onPress={props.onCancelSelection}
        />
        <Text style={styles.count} aria-live="polite" numberOfLines={1}>
          {CoreI18n.t('SelectActions_Cards_count', { numberOfCards: props.countOfSelectedNotes })}
        </Text>
        <ActionButton
          item={{
            accessibilityLabel: 'deck_note_cell_delete_button',
            icon: DeleteIcon,
            title: CoreI18n.t('Common_Delete'),
            type: 'destructive',
            onPress: props.onRequestDeleteSelectedNotes,
          }}
        />
      </View>
    </View>
  )
}

const createStyles =
  (bottomInset: number) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      bar: {
        position: IS_WEB ? 'fixed' : 'absolute',
        left: 0,
        right: 0,
        bottom: 0,
        paddingTop: Spacing.Three,
        paddingBottom: Spacing.Three + bottomInset,
        borderTopWidth: 1,
        borderColor: colors.elements.outline,
        backgroundColor: colors.system.surface,
      },
      content: {
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'center',
        width: '100%',
        maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined,
        gap: Spacing.Four,
        paddingHorizontal: IS_WEB ? Spacing.Seven : Spacing.Four,
      },
      count: { ...fonts.paragraph.medium, flex: 1, color: colors.text.primary },
    })
