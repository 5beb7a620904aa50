import { type ComponentType, isValidElement, type ReactNode } from 'react'
import { type ColorValue, Image, type StyleProp, Text, View, type ViewStyle } from 'react-native'
import type { ColorToken } from '../Tokens/ThemeColors/ThemeColors'
import { DEFAULT_ICON_SIZE } from './constants'
import type { IconValue } from './IconValue'
import type { IconProps } from './makeIcon'

type Props = {
  icon?: IconValue | null
  tintColor?: ColorValue
  colorToken?: ColorToken
  size?: number
  containerStyle?: StyleProp<ViewStyle>
}

/** Plain functions, and the results of `memo` and `forwardRef`. */
const checkIsComponent = (icon: Exclude<IconValue, string | number>): icon is ComponentType<IconProps> =>
  typeof icon === 'function' || '$$typeof' in icon

function renderIcon(icon: IconValue, { tintColor, colorToken, size }: Props): ReactNode {
  if (typeof icon === 'string') {
    // An emoji must not grow beyond its reserved space.
    return (
      <Text allowFontScaling={false} style={{ fontSize: (size ?? DEFAULT_ICON_SIZE) * 0.85 }}>
        {icon}
      </Text>
    )
  }
  if (isValidElement(icon)) return icon
  if (typeof icon !== 'number' && checkIsComponent(icon)) {
    const Icon = icon
    return <Icon color={tintColor} colorToken={colorToken} size={size} />
  }
  return <Image source={icon} style={{ width: size, height: size }} resizeMode="contain" />
}

/** Renders any kind of icon value. */
export function ValidatedIcon(props: Props) {
  if (!props.icon) return null
  return <View style={props.containerStyle}>{renderIcon(props.icon, props)}</View>
}
