import { type ComponentType, useMemo } from 'react'
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ThemeID } from '../Themes/ThemeID'
import { useTheme } from '../Themes/useTheme'
import { getNestedProperty } from '../Tokens/getNestedProperty'
import { Radius } from '../Tokens/Radius'
import type { ColorToken } from '../Tokens/ThemeColors/ThemeColors'
import { CONTAINER_SIZE, type ContainerType, DEFAULT_ICON_SIZE } from './constants'

/** What a vector drawing takes. Without width and height it has a size of its own. */
export type DrawingProps = {
  width?: number
  height?: number
  color?: ColorValue
  borderColor?: ColorValue
}

export type IconProps = {
  size?: number
  /** Wins over `colorToken`. */
  color?: ColorValue
  colorToken?: ColorToken
  /** Takes the colours of that theme instead of the current one. */
  themeOverrideID?: ThemeID
  /** Sets the icon on a small disc. */
  containerType?: ContainerType
  /** Takes the icon out of the layout flow. */
  isAbsolute?: boolean
  style?: StyleProp<ViewStyle>
  borderColor?: ColorValue
}

export type IconComponent = ComponentType<IconProps>

function IconBox({ Drawing, ...props }: IconProps & { Drawing: ComponentType<DrawingProps> }) {
  const { size = DEFAULT_ICON_SIZE, colorToken = 'system.onSurface', containerType, borderColor } = props
  const { colors } = useTheme(props.themeOverrideID)
  const tokenColor = useMemo(() => getNestedProperty(colors, colorToken), [colors, colorToken])
  const color = props.color ?? tokenColor

  // Kept as it is while nothing changes: a list shows hundreds of these trees.
  const drawing = useMemo(
    () => <Drawing width={size} height={size} color={color} {...(borderColor && { borderColor })} />,
    [Drawing, size, color, borderColor],
  )
  return (
    <View
      // What an icon means is said by the control that it stands in.
      aria-hidden
      style={[
        styles.box,
        props.isAbsolute && styles.absolute,
        containerType && styles.container,
        containerType === 'secondary' && { backgroundColor: colors.system.onSurfaceSecondary },
        props.style,
      ]}
    >
      {drawing}
    </View>
  )
}

/** Gives a drawing the size, the theme's colours and the container that every icon can have. */
export function makeIcon(drawing: ComponentType<DrawingProps>): IconComponent {
  return props => <IconBox {...props} Drawing={drawing} />
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  absolute: { position: 'absolute' },
  container: { width: CONTAINER_SIZE, height: CONTAINER_SIZE, borderRadius: Radius.Full },
})
