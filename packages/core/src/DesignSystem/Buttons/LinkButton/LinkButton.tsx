import { StyleSheet } from 'react-native'
import { Text } from '../../Text/Text'
import type { StyleContext } from '../../Themes/StyleContext'
import { useStylesArgs } from '../../Themes/useStylesArgs'
import { getNestedProperty } from '../../Tokens/getNestedProperty'
import type { ColorToken } from '../../Tokens/ThemeColors/ThemeColors'
import { ButtonBase, type ButtonBaseProps } from '../ButtonBase/ButtonBase'

type Props = Omit<ButtonBaseProps, 'children'> & {
  title: string
  colorToken?: ColorToken
  isUnderlined?: boolean
}

/** A text that can be pressed. */
export function LinkButton({ title, colorToken = 'system.primary', isUnderlined = false, ...props }: Props) {
  const styles = useStylesArgs(createStyles, [colorToken, isUnderlined])
  return (
    <ButtonBase {...props}>
      <Text style={styles.title}>{title}</Text>
    </ButtonBase>
  )
}

const createStyles =
  (colorToken: ColorToken, isUnderlined: boolean) =>
  ({ colors, fonts }: StyleContext) => {
    const color = getNestedProperty(colors, colorToken)
    return StyleSheet.create({
      title: {
        ...fonts.button.small,
        color,
        textDecorationColor: color,
        textDecorationLine: isUnderlined ? 'underline' : 'none',
      },
    })
  }
