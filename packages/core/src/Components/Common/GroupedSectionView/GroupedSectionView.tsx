import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'

type SectionBackgroundType = 'surface' | 'surface2' | 'highlight'

function getBackgroundTypeColor(type: SectionBackgroundType, { system, surface }: ThemeColors) {
  if (type === 'highlight') return system.successLight
  return type === 'surface2' ? surface.surface2 : system.surface
}

const createStyles =
  (backgroundType: SectionBackgroundType, isSingle: boolean, isLast: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      card: {
        paddingVertical: isSingle ? Spacing.One : Spacing.Two,
        marginBottom: isLast ? Spacing.Zero : Spacing.Two,
        borderRadius: Radius.XL,
        backgroundColor: getBackgroundTypeColor(backgroundType, colors),
      },
      title: {
        ...fonts.caption.medium,
        marginBottom: Spacing.One,
        color: colors.text.secondary,
        textTransform: 'uppercase',
      },
    })

type Props = {
  children?: ReactNode
  title?: string
  titleStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  /** For a section with a single row. */
  isSingle?: boolean
  /** Omits the space under the last section. */
  isLast?: boolean
  backgroundType?: SectionBackgroundType
  /** For sections that lie on a surface in browsers, but on the screen's background elsewhere. */
  isWebRaised?: boolean
}

/** The card around a group of rows. */
export function GroupedSectionView(props: Props) {
  const { title, isSingle = false, isLast = false, backgroundType = 'surface' } = props
  const raisedType = IS_WEB ? 'surface2' : 'surface'
  const styles = useStylesArgs(createStyles, [
    props.isWebRaised ? raisedType : backgroundType,
    isSingle,
    isLast,
  ])
  return (
    <View style={[styles.card, props.style]}>
      {!!title && (
        <Text role="heading" aria-level={2} style={[styles.title, props.titleStyle]}>
          {title}
        </Text>
      )}
      {props.children}
    </View>
  )
}
