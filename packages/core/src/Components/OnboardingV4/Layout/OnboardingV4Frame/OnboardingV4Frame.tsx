import { FocusAwareStatusBar } from '@core/DesignSystem/FocusAwareStatusBar/FocusAwareStatusBar'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native'
import { OnboardingV4Entrance } from '../OnboardingV4Entrance'
import { useOnboardingV4Styles } from '../useOnboardingV4Styles'
import { createStyles } from './createStyles'

type Props = {
  children: ReactNode
  /** The buttons, which stay in sight while the content scrolls. */
  footer?: ReactNode
  footerDelay?: number
  /** Behind the buttons, over the whole width of the screen. */
  footerBackdrop?: ReactNode
  /** Behind everything, over the whole screen. */
  backdrop?: ReactNode
  contentStyle?: StyleProp<ViewStyle>
}

/** What all steps have in common: room for the shared header, a column of content and the buttons below it. */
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
