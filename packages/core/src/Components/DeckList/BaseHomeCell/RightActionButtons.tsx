import { getIconButtonSize, IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'
import type { HomeCellAction } from './HomeCellAction'

const GAP = Spacing.Three
const PADDING_RIGHT = Spacing.Two

export const getRightActionsWidth = (numberOfButtons: number): number =>
  numberOfButtons * getIconButtonSize('large') + (numberOfButtons - 1) * GAP + PADDING_RIGHT

type Props = { buttons: readonly HomeCellAction[]; onButtonPress: () => void }

export function RightActionButtons({ buttons, onButtonPress }: Props) {
  return (
    <View style={styles.buttons}>
      {buttons.map(({ title, icon, isDisabled, type, onPress }, index) => (
        <IconButton
          key={title}
          testID={`deck_cell_actions_button_${index}`}
          aria-label={title}
          size="large"
          withBackdrop
          type={type ?? 'accent'}
          icon={icon}
          isDisabled={isDisabled}
          onPress={() => {
            onPress()
            onButtonPress()
          }}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: GAP, paddingRight: PADDING_RIGHT },
})
