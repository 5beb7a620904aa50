import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { UndoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { type StyleProp, View, type ViewStyle } from 'react-native'

type Props = { isEnabled: boolean; onPress?: () => void; style?: StyleProp<ViewStyle> }

export function UndoButton({ isEnabled, onPress, style }: Props) {
  return (
    <View style={style}>
      <IconButton
        type="secondaryLight"
        icon={UndoIcon}
        accessibilityLabel="undo_button"
        spokenName={CoreI18n.t('Learn_Shortcuts_Undo')}
        shortcutType={ShortcutType.Undo}
        isNativeShortcutEnabled
        isDisabled={!isEnabled}
        onPress={onPress}
      />
    </View>
  )
}
