import { IS_WEB } from '@core/Platform/Flags'
import { type ReactNode, useState } from 'react'
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Separator } from '../Separator/Separator'
import { Text } from '../Text/Text'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'

const CLOSE_BUTTON_WIDTH = 32

type Props = {
  leftItem?: ReactNode
  /** Parts inside `<highlight>…</highlight>` get the secondary colour. */
  title?: string
  rightItem?: ReactNode
  titleAlignment?: 'center' | 'left'
  shouldHideSeparator?: boolean
  /** Places the header over the top of the content. */
  isOverlay?: boolean
  style?: StyleProp<ViewStyle>
}

export function BulletinHeader(props: Props) {
  const { leftItem, title = '', rightItem, titleAlignment = 'center' } = props
  const styles = useStyles(createStyles)
  const isCentered = titleAlignment === 'center'

  // Both sides get the same width, so that the title is centred and does not run into a button.
  const [sideWidth, setSideWidth] = useState(CLOSE_BUTTON_WIDTH)
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setSideWidth(width => Math.max(width, nativeEvent.layout.width))
  const side = isCentered && { minWidth: sideWidth }

  return (
    <View style={props.isOverlay && styles.overlay} pointerEvents="box-none">
      <View style={[styles.row, props.style]} pointerEvents="box-none">
        <View style={[side, styles.left]}>
          <View onLayout={measure}>{leftItem}</View>
        </View>
        <Text
          role={title ? 'heading' : undefined}
          // On the left, it gives way to the buttons.
          numberOfLines={isCentered ? undefined : 1}
          style={[styles.title, isCentered ? styles.centeredTitle : styles.leftTitle]}
          textStyles={{ highlight: styles.highlight }}
        >
          {title}
        </Text>
        <View style={[side, styles.right]}>
          <View onLayout={measure}>{rightItem}</View>
        </View>
      </View>
      {!props.shouldHideSeparator && <Separator />}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    overlay: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: ZIndex.one },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: Spacing.Four,
      paddingTop: Spacing.Four,
      paddingBottom: IS_WEB ? Spacing.Four : Spacing.Three,
    },
    left: { alignItems: 'flex-start' },
    right: { alignItems: 'flex-end' },
    title: { ...fonts.paragraph.medium, color: colors.text.primary, flex: 1 },
    centeredTitle: { textAlign: 'center', marginHorizontal: Spacing.Two },
    leftTitle: { marginLeft: Spacing.Four },
    highlight: { color: colors.text.secondary },
  })
