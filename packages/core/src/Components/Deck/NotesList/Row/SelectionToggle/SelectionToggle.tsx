import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { createStyles } from './createStyles'

type Props = {
  isSelected: boolean
  isDisabled: boolean
  /** What is chosen, for those who hear the page. */
  name: string
  testID: string
  onPress: () => void
}

/** The round check of a selectable row. */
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
