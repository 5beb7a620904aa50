import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useIsTablet } from '../Hooks/useIsTablet'
import { useStylesArgs } from '../Themes/useStylesArgs'
import { createStyles } from './createStyles'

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
