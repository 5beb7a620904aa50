import { type ComponentType, useMemo } from 'react'
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ThemeID } from '../Themes/ThemeID'
import { useTheme } from '../Themes/useTheme'
import { getNestedProperty } from '../Tokens/getNestedProperty'
import { Radius } from '../Tokens/Radius'
import type { ColorToken } from '../Tokens/ThemeColors/ThemeColors'
import { CONTAINER_SIZE, type ContainerType, DEFAULT_ICON_SIZE } from './constants'

/** The props of a vector drawing. Without width and height it has its own size. */
export type DrawingProps = {
  width?: number
  height?: number
  color?: ColorValue
  borderColor?: ColorValue
}

export type IconProps = {
  size?: number
  /** Takes precedence over `colorToken`. */
  color?: ColorValue
  colorToken?: ColorToken
  /** Uses the colours of this theme instead of the current one. */
  themeOverrideID?: ThemeID
  /** Places the icon on a small disc. */
  containerType?: ContainerType
  /** Positions the icon absolutely. */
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

  // Memoised, since lists contain hundreds of these trees.
  const drawing = useMemo(
    () => <Drawing width={size} height={size} color={color} {...(borderColor && { borderColor })} />,
    [Drawing, size, color, borderColor],
  )
  return (
    <View
      // The control around the icon has the name for screen readers.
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

/** Adds the common icon props to a drawing: size, theme colours and container. */
export function makeIcon(drawing: ComponentType<DrawingProps>): IconComponent {
  return props => <IconBox {...props} Drawing={drawing} />
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  absolute: { position: 'absolute' },
  container: { width: CONTAINER_SIZE, height: CONTAINER_SIZE, borderRadius: Radius.Full },
})
