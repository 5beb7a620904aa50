import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useIsTablet } from '../Hooks/useIsTablet'
import type { StyleContext } from '../Themes/StyleContext'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { TABLET_CONTAINER_MAX_WIDTH } from '../Tokens/Layout'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'

export const TABLET_WRAPPER_BORDERED_MARGIN_VERTICAL = Spacing.Five
export const TABLET_WRAPPER_BORDERED_PADDING = Spacing.Four

export type TabletWrapperProps = {
  children?: ReactNode
  /** On tablets, adds a card with margins around the column. */
  isBordered?: boolean
  borderedPaddingMode?: 'all' | 'vertical' | 'none'
  isBorderedTransparent?: boolean
  withoutFlex?: boolean
  /** Only for tablets. */
  style?: StyleProp<ViewStyle>
}

/** On tablets, a centred column for content designed for phones. */
export function TabletWrapper(props: TabletWrapperProps) {
  const { children, isBordered = false, borderedPaddingMode = 'all', style } = props
  const { isBorderedTransparent = false, withoutFlex = false } = props
  const isTablet = useIsTablet()
  const styles = useStylesArgs(createStyles, [borderedPaddingMode, isBorderedTransparent])

  if (IS_WEB) return children
  return (
    <View
      style={[
        !withoutFlex && styles.container,
        isTablet && styles.column,
        isTablet && isBordered && styles.bordered,
        isTablet && style,
      ]}
    >
      {children}
    </View>
  )
}

const createStyles =
  (paddingMode: NonNullable<TabletWrapperProps['borderedPaddingMode']>, isTransparent: boolean) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      container: { flex: 1 },
      column: { width: TABLET_CONTAINER_MAX_WIDTH, alignSelf: 'center' },
      bordered: {
        marginVertical: TABLET_WRAPPER_BORDERED_MARGIN_VERTICAL,
        paddingHorizontal: paddingMode === 'all' ? TABLET_WRAPPER_BORDERED_PADDING : 0,
        paddingVertical: paddingMode === 'none' ? 0 : TABLET_WRAPPER_BORDERED_PADDING,
        overflow: 'hidden',
        ...(!isTransparent && { borderRadius: Radius.XXL, backgroundColor: colors.system.surface }),
      },
    })
