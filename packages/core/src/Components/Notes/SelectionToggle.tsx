import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { StyleSheet } from 'react-native'

type Props = {
  isSelected: boolean
  isDisabled: boolean
  /** Names the selected item for screen readers. */
  name: string
  testID: string
  onPress: () => void
}

/** The round check mark of a selectable row. */
export function SelectionToggle({ isSelected, isDisabled, name, testID, onPress }: Props) {
  const styles = useStylesArgs(createStyles, [isSelected, isDisabled])
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={isSelected}
      aria-label={name}
      testID={testID}
      isDisabled={isDisabled}
      hitSlop={10}
      style={styles.toggle}
      onPress={onPress}
    >
      {isSelected && <DoneIcon size={16} colorToken="system.onPrimary" />}
    </TouchableOpacity>
  )
}

const createStyles =
  (isSelected: boolean, isDisabled: boolean) =>
  ({ colors: { system } }: StyleContext) =>
    StyleSheet.create({
      toggle: {
        width: 24,
        height: 24,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: Radius.Full,
        borderColor: isSelected ? system.primary : system.onSurfaceDisabled,
        backgroundColor: isSelected ? system.primary : system.transparent,
        opacity: isDisabled ? 0.4 : 1,
      },
    })
