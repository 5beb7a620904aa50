import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Separator } from '../Separator/Separator'
import { Text } from '../Text/Text'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'

type Props = {
  leftItem?: ReactNode
  /** Runs inside `<highlight>…</highlight>` are drawn in the secondary colour. */
  title?: string
  rightItem?: ReactNode
  titleAlignment?: 'center' | 'left'
  shouldHideSeparator?: boolean
  /** Lies over the top of the content. */
  isOverlay?: boolean
  style?: StyleProp<ViewStyle>
}

export function BulletinHeader(props: Props) {
  const { leftItem, title = '', rightItem, titleAlignment = 'center' } = props
  const styles = useStyles(createStyles)
  const isCentered = titleAlignment === 'center'

  return (
    <View style={props.isOverlay && styles.overlay} pointerEvents="box-none">
      <View style={[styles.row, props.style]} pointerEvents="box-none">
        <View style={isCentered && styles.side}>{leftItem}</View>
        <Text
          role="heading"
          style={[styles.title, isCentered ? styles.centeredTitle : styles.leftTitle]}
          textStyles={{ highlight: styles.highlight }}
        >
          {title}
        </Text>
        <View style={[isCentered && styles.side, styles.right]}>{rightItem}</View>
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
    // Two equal sides centre the title, and give way to a long one without lying over it.
    side: { flexGrow: 1, flexBasis: 0, alignItems: 'flex-start' },
    right: { alignItems: 'flex-end' },
    title: { ...fonts.paragraph.medium, color: colors.text.primary, flexShrink: 1 },
    centeredTitle: { textAlign: 'center', marginHorizontal: Spacing.Two },
    leftTitle: { flexGrow: 1, marginLeft: Spacing.Four },
    highlight: { color: colors.text.secondary },
  })
