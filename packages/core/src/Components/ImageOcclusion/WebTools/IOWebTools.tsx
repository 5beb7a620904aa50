import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { HandDragIcon, MinusIcon, PlusIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { ShortcutTooltip } from '@core/DesignSystem/ShortcutTooltip/ShortcutTooltip'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'

type Props = {
  isMoveActive: boolean
  zoom: number
  onMovePress: () => void
  onPlusPress: () => void
  onMinusPress: () => void
}

/** The zoom and hand tools for browsers, which have no pinch gesture. */
export function IOWebTools({ isMoveActive, zoom, onMovePress, onPlusPress, onMinusPress }: Props) {
  const styles = useStyles(createStyles)
  const [isHintVisible, showHint, hideHint] = useBoolean()
  return (
    <View style={styles.container} pointerEvents="box-none">
      <IconButton
        type={isMoveActive ? 'primary' : 'outlined'}
        icon={HandDragIcon}
        accessibilityLabel="io_hand_drag_button"
        spokenName={CoreI18n.t('ShortcutTooltip_IOHandTool_title')}
        aria-pressed={isMoveActive}
        shortcutType={ShortcutType.IOHandTool}
        shortcutScopes={ShortcutScopeKey.ioBuilder}
        shortcutPlacement="top"
        onPress={onMovePress}
      />
      <ShortcutTooltip
        shortcutType={ShortcutType.IOZoom}
        placement="top"
        isVisible={isHintVisible}
        onAnchorHoverIn={showHint}
        onAnchorHoverOut={hideHint}
      >
        <View style={styles.zoom}>
          <IconButton
            size="xSmall"
            type="secondary"
            icon={PlusIcon}
            accessibilityLabel="io_zoom_in_button"
            spokenName={CoreI18n.t('Spoken_ZoomIn')}
            onPress={onPlusPress}
          />
          <Text style={styles.label}>{`${Math.round(zoom * 100)}%`}</Text>
          <IconButton
            size="xSmall"
            type="secondary"
            icon={MinusIcon}
            accessibilityLabel="io_zoom_out_button"
            spokenName={CoreI18n.t('Spoken_ZoomOut')}
            onPress={onMinusPress}
          />
        </View>
      </ShortcutTooltip>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: {
      position: 'absolute',
      right: Spacing.Four,
      bottom: Spacing.Three,
      alignItems: 'center',
      gap: Spacing.Two,
    },
    zoom: {
      width: 50,
      alignItems: 'center',
      gap: Spacing.One,
      paddingVertical: Spacing.Two,
      borderRadius: Radius.Full,
      borderWidth: 1,
      borderColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
    },
    label: { ...fonts.caption.small, color: colors.text.primary, textAlign: 'center' },
  })
