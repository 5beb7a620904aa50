import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { ArrowIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { type ComponentProps, memo, type ReactNode, useMemo, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { type BorderedCellState, createStyles } from './createStyles'
import { highlightSearchQuery } from './highlightSearchQuery'

type Props = {
  state?: BorderedCellState
  accessibilityLabel?: string
  title?: string
  /** Of the box around the title. */
  titleStyle?: StyleProp<ViewStyle>
  titleExtraProps?: ComponentProps<typeof Text>
  /** Before the title. */
  customTitleComponent?: ReactNode
  body?: string
  topView?: ReactNode
  bottomView?: ReactNode
  onPress?: () => void
  /** Gives the press handler when there is no `onPress`. */
  getOnPress?: () => (() => void) | undefined
  onLongPress?: () => void
  shouldShowDisclosureIndicator?: boolean
  isDisabled?: boolean
  shouldHover?: boolean
  /** More than one draws a pile of cards. */
  numberOfLayers?: number
  searchQuery?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

export const BorderedCell = memo(function BorderedCell(props: Props) {
  const { state = 'default', numberOfLayers = 0, onPress, getOnPress, title, body, searchQuery } = props
  const styles = useStylesArgs(createStyles, [state, numberOfLayers])
  const [isHovered, setIsHovered] = useState(false)
  const press = useMemo(() => onPress ?? getOnPress?.(), [onPress, getOnPress])

  return (
    <View renderToHardwareTextureAndroid>
      <PressableOpacity
        accessibilityLabel={props.accessibilityLabel}
        testID={props.testID}
        isDisabled={props.isDisabled || !press}
        onPress={press}
        onLongPress={props.onLongPress}
        onHoverIn={() => setIsHovered(true)}
        onHoverOut={() => setIsHovered(false)}
        style={styles.touchable}
        contentStyle={[styles.card, isHovered && props.shouldHover && styles.hovered, props.style]}
      >
        <View style={styles.content}>
          {props.topView}
          <View style={props.titleStyle}>
            {props.customTitleComponent}
            {!!title && (
              <Text {...props.titleExtraProps} style={styles.title}>
                {highlightSearchQuery(title, searchQuery, styles.highlight)}
              </Text>
            )}
          </View>
          {!!body && (
            <Text style={styles.body}>{highlightSearchQuery(body, searchQuery, styles.highlight)}</Text>
          )}
          {props.bottomView}
        </View>
        {props.shouldShowDisclosureIndicator && <ArrowIcon size={20} colorToken="system.onSurfaceDisabled" />}
      </PressableOpacity>
      {numberOfLayers > 1 && (
        <>
          <View style={styles.firstLayer} />
          {numberOfLayers > 2 && <View style={styles.secondLayer} />}
          <View style={styles.pile} />
        </>
      )}
    </View>
  )
})
