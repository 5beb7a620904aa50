import { getIconButtonSize, IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { SwipeableRow } from '@core/Platform/SwipeableRow'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { HomeCellAction } from './HomeCellAction'

const GAP = Spacing.Three
const PADDING_RIGHT = Spacing.Two

const getRightActionsWidth = (numberOfButtons: number): number =>
  numberOfButtons * getIconButtonSize('large') + (numberOfButtons - 1) * GAP + PADDING_RIGHT

type RightActionButtonsProps = { buttons: readonly HomeCellAction[]; onButtonPress: () => void }

function RightActionButtons({ buttons, onButtonPress }: RightActionButtonsProps) {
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

type Props = { children: ReactNode; buttons: readonly HomeCellAction[] }

/** On phones and tablets a swipe to the left shows a row's actions. Browsers have a menu. */
export function Actions({ children, buttons }: Props) {
  if (IS_WEB || buttons.length === 0) return <View>{children}</View>
  return (
    <SwipeableRow
      actionsWidth={getRightActionsWidth(buttons.length)}
      renderActions={close => <RightActionButtons buttons={buttons} onButtonPress={close} />}
    >
      {children}
    </SwipeableRow>
  )
}

const styles = StyleSheet.create({
  buttons: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: GAP, paddingRight: PADDING_RIGHT },
})
