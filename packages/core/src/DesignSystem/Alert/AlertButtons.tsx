import { useWindowDimensions, View } from 'react-native'
import { Button } from '../Buttons/Button/Button'
import { useStyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Spacing } from '../Tokens/Spacing'
import { createStyles, MAX_WIDTH } from './createStyles'
import type { AlertState } from './types'

/** A generous estimate for the button font. Chinese and Japanese characters are as wide as they are high. */
const getTextWidth = (text: string) =>
  Array.from(text).reduce((width, character) => width + (character < '\u2e80' ? 9 : 16), 0)

/** Two buttons share a row if neither title is cut. */
function useFitInRow(titles: string[]): boolean {
  const { width, fontScale } = useWindowDimensions()
  const rowWidth = Math.min(width - 2 * Spacing.Seven, MAX_WIDTH) - 2 * Spacing.Four
  const titleWidth = (rowWidth - Spacing.Five) / 2 - 2 * Spacing.Four
  return titles.every(title => getTextWidth(title) * fontScale <= titleWidth)
}

type Props = Pick<AlertState, 'cancel' | 'submit'> & {
  isLoading: boolean
  onCancel: () => void
  onSubmit: () => void
}

export function AlertButtons({ cancel, submit, isLoading, onCancel, onSubmit }: Props) {
  const styles = useStyles(createStyles)
  const { isPhone } = useStyleContext()
  const isStacked = !useFitInRow([cancel?.title ?? '', submit?.title ?? '']) && cancel && submit
  const size = isPhone ? 'small' : 'medium'
  const buttonStyle = isStacked ? styles.stackedButton : styles.button

  if (!cancel && !submit) return null
  const buttons = [
    cancel && (
      <Button
        key="cancel"
        accessibilityLabel="alert_component_button"
        title={cancel.title}
        type={cancel.buttonType ?? 'secondary'}
        size={size}
        containerStyle={buttonStyle}
        onPress={onCancel}
      />
    ),
    submit && (
      <Button
        key="submit"
        accessibilityLabel="alert_component_button_submit_button"
        title={submit.title}
        type={submit.buttonType}
        size={size}
        containerStyle={buttonStyle}
        isLoading={isLoading}
        onPress={onSubmit}
      />
    ),
  ]
  // When cancelling does more than close the alert, such as discard a card, Tab reaches the other button first.
  const isReversed = cancel?.onPress !== undefined && submit !== undefined
  if (isReversed) buttons.reverse()
  return (
    <View
      style={[
        styles.bottomButtonsContainer,
        isStacked && styles.stackedButtons,
        isReversed && { flexDirection: isStacked ? 'column' : 'row-reverse' },
      ]}
    >
      {buttons}
    </View>
  )
}
