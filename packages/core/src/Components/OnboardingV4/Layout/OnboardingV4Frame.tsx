import { FocusAwareStatusBar } from '@core/DesignSystem/FocusAwareStatusBar/FocusAwareStatusBar'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { WEB_ONBOARDING_CONTENT_WIDTH } from './constants'
import { getIsWideLayout } from './getIsWideLayout'
import { OnboardingV4Entrance } from './OnboardingV4Entrance'
import { useOnboardingV4Styles } from './useOnboardingV4Styles'

type Props = {
  children: ReactNode
  /** The buttons, which stay visible while the content scrolls. */
  footer?: ReactNode
  footerDelay?: number
  /** Shown behind the buttons, as wide as the screen. */
  footerBackdrop?: ReactNode
  /** Shown behind everything, as large as the screen. */
  backdrop?: ReactNode
  contentStyle?: StyleProp<ViewStyle>
}

/** The frame of all steps: space for the shared header, a column of content and the buttons below it. */
export function OnboardingV4Frame(props: Props) {
  const { children, footer, footerDelay = 500, footerBackdrop, backdrop, contentStyle } = props
  const styles = useOnboardingV4Styles(createStyles)
  const { top, bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.frame, { paddingTop: top }]}>
      <FocusAwareStatusBar barStyle="dark-content" />
      {backdrop}
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={[styles.content, contentStyle]}
      >
        {children}
      </ScrollView>
      {footer && (
        <OnboardingV4Entrance from="above" duration={400} delay={footerDelay}>
          {footerBackdrop}
          <View style={[styles.footer, { marginBottom: Math.max(bottom, Spacing.Two) }]}>{footer}</View>
        </OnboardingV4Entrance>
      )}
    </View>
  )
}

const createStyles = ({ width, isTablet }: StyleContext) => {
  const column = {
    width: '100%',
    maxWidth: WEB_ONBOARDING_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: Spacing.Four,
  } as const
  return StyleSheet.create({
    frame: { flex: 1 },
    // The header floats over the steps: content must not scroll behind it.
    scroll: { flex: 1, marginTop: DEFAULT_NAVIGATION_BAR_HEIGHT },
    content: { ...column, flexGrow: 1, paddingBottom: Spacing.Six },
    footer: {
      ...column,
      gap: Spacing.One,
      paddingTop: Spacing.Two,
      paddingBottom: getIsWideLayout(width, isTablet) ? Spacing.Six : Spacing.Two,
    },
  })
}
