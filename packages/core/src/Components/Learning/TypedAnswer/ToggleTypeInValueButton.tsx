import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { KeyboardIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { View } from 'react-native'
import { getFooterInset } from '../learningConstants'

type Props = {
  /** True while the field is open. */
  isVisible: boolean
  onPress?: () => void
  isDisabled?: boolean
}

/** Opens the field for a typed answer. On phones the field has its own button to close it. */
export function ToggleTypeInValueButton({ isVisible, onPress, isDisabled }: Props) {
  const isReplaced = isVisible && !IS_WEB
  return (
    <View style={{ marginLeft: getFooterInset(useStyleContext()), opacity: isReplaced ? 0 : 1 }}>
      <IconButton
        type="secondaryLight"
        icon={isVisible ? CloseIcon : KeyboardIcon}
        accessibilityLabel="toggle_type_in_value_button"
        spokenName={CoreI18n.t(
          isVisible ? 'Learning_CloseTypeInValue_title' : 'Learning_TypeInValue_placeholder',
        )}
        shortcutType={isVisible ? ShortcutType.CloseTypeAnswer : ShortcutType.ShowTypeAnswer}
        isNativeShortcutEnabled
        isDisabled={isDisabled}
        onPress={isReplaced ? undefined : onPress}
      />
    </View>
  )
}
