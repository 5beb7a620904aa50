import { Text } from '../../Text/Text'
import type { StyleContext } from '../../Themes/StyleContext'
import { useStyles } from '../../Themes/useStyles'
import { useTheme } from '../../Themes/useTheme'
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
  const { button } = useStyles(getFonts)
  const color = getNestedProperty(useTheme().colors, colorToken)
  return (
    <ButtonBase {...props}>
      <Text
        style={[
          button.small,
          { color, textDecorationColor: color, textDecorationLine: isUnderlined ? 'underline' : 'none' },
        ]}
      >
        {title}
      </Text>
    </ButtonBase>
  )
}

const getFonts = ({ fonts }: StyleContext) => fonts
