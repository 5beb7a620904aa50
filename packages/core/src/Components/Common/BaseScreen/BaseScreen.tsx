import { FocusAwareStatusBar } from '@core/DesignSystem/FocusAwareStatusBar/FocusAwareStatusBar'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { TabletWrapper, type TabletWrapperProps } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import isEqual from 'fast-deep-equal/react'
import { memo, type ReactNode } from 'react'
import { type StatusBarStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Edge, SafeAreaView } from 'react-native-safe-area-context'
import { shallowEqual } from 'react-redux'
import { useAdaptiveEdges } from './useAdaptiveEdges'

const createStyles =
  (background: BaseScreenProps['background']) =>
  ({ colors, isTablet }: StyleContext) => {
    const isGray = background ? background === 'gray' : isTablet
    return StyleSheet.create({
      container: { flex: 1, backgroundColor: isGray ? colors.system.background : colors.system.surface },
      content: { flex: 1, alignItems: 'stretch' },
    })
  }

export type BaseScreenProps = {
  children?: ReactNode
  barStyle?: StatusBarStyle
  /** With "default", the content needs its own padding above the bottom edge. */
  safeAreaViewMode?: 'adaptive' | 'default' | 'disabled'
  safeAreaViewCondition?: 'always' | 'tablet'
  background?: 'card' | 'gray'
  containerStyle?: StyleProp<ViewStyle>
  withTabletWrapper?: boolean
  tabletWrapperProps?: TabletWrapperProps
}

const DEFAULT_EDGES: Edge[] = ['top', 'left', 'right']

function Screen(props: BaseScreenProps) {
  const { safeAreaViewMode = 'adaptive', safeAreaViewCondition = 'always' } = props
  const isTablet = useIsTablet()
  const adaptiveEdges = useAdaptiveEdges()
  const styles = useStylesArgs(createStyles, [props.background])

  const isSafeAreaApplied =
    safeAreaViewMode !== 'disabled' && (safeAreaViewCondition === 'always' || isTablet)
  const content = props.withTabletWrapper ? (
    <TabletWrapper {...props.tabletWrapperProps}>{props.children}</TabletWrapper>
  ) : (
    props.children
  )

  return (
    <View style={[styles.container, props.containerStyle]}>
      <FocusAwareStatusBar barStyle={props.barStyle} />
      {isSafeAreaApplied ? (
        <SafeAreaView
          style={styles.content}
          edges={safeAreaViewMode === 'adaptive' ? adaptiveEdges : DEFAULT_EDGES}
        >
          {content}
        </SafeAreaView>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
    </View>
  )
}

/** The frame of every full screen. */
export const BaseScreen = memo(
  Screen,
  ({ tabletWrapperProps, ...previous }, { tabletWrapperProps: nextWrapperProps, ...next }) =>
    // Callers pass the wrapper's props as new objects each time.
    isEqual(tabletWrapperProps, nextWrapperProps) && shallowEqual(previous, next),
)
