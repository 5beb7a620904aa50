import { Button, type ButtonProps } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  picture: ReactNode
  /** A text, or an element with its own style. */
  text: ReactNode
  button: ButtonProps
  secondButton?: ButtonProps
  /** The button's minimum width; it grows with its title. */
  buttonWidth: number
  role?: 'alert'
  /** Further actions. */
  children?: ReactNode
}

/** Fills an empty screen: explains the situation and offers the next step. */
export function PlaceholderView(props: Props) {
  const { picture, text, button, secondButton, buttonWidth, role, children } = props
  const styles = useStyles(createStyles)
  return (
    <View style={styles.container} role={role}>
      {picture}
      {typeof text === 'string' ? <Text style={styles.text}>{text}</Text> : text}
      <View style={[styles.buttons, { minWidth: buttonWidth }]}>
        <Button type="accent" shape="rounded" {...button} />
        {secondButton && <Button type="secondary" shape="rounded" {...secondButton} />}
      </View>
      {children}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Six,
      padding: Spacing.Six,
    },
    buttons: { gap: Spacing.Three },
    text: { ...fonts.heading.h4, textAlign: 'center', color: colors.text.primary },
  })
