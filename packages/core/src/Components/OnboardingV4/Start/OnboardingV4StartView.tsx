import { Config } from '@core/Config/Config'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { FocusAwareStatusBar } from '@core/DesignSystem/FocusAwareStatusBar/FocusAwareStatusBar'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_IOS, IS_WEB } from '@core/Platform/Flags'
import { openInfoPage } from '@core/Services/Links/openInfoPage'
import type { Ref } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { WEB_ONBOARDING_CONTENT_WIDTH } from '../Layout/constants'
import { createDisplayFont, MAX_DISPLAY_FONT_SCALE } from '../Layout/createDisplayFont'
import { getIsWideLayout } from '../Layout/getIsWideLayout'
import { getResponsiveFonts } from '../Layout/getResponsiveFonts'
import { OnboardingV4Entrance } from '../Layout/OnboardingV4Entrance'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { OnboardingV4SocialProof } from '../SocialProof/OnboardingV4SocialProof'
import { getStartGraphicFrame } from './getStartGraphicFrame'
import { StartGraphic } from './StartGraphic'

type Props = {
  ref: Ref<View>
  /** True after the press, while the next screen loads. */
  isStarting?: boolean
  onRequestGetStarted: () => void
  /** Called when a finger or key goes down on the button. */
  onTouchGetStarted?: () => void
}

/** The first screen of the app. */
export function OnboardingV4StartView(props: Props) {
  const { ref, isStarting, onRequestGetStarted, onTouchGetStarted } = props
  const styles = useOnboardingV4Styles(createStyles)
  const { bottom } = useSafeAreaInsets()
  const window = useWindowDimensions()
  const isTablet = useIsTablet()
  const frame = getStartGraphicFrame({ ...window, isTablet, isWeb: IS_WEB })

  return (
    <View ref={ref} style={styles.screen}>
      <FocusAwareStatusBar barStyle="dark-content" />
      {frame && (
        <OnboardingV4Entrance from="below" duration={600} delay={200} style={[styles.graphic, frame]}>
          <StartGraphic width={frame.width} />
        </OnboardingV4Entrance>
      )}
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <OnboardingV4Entrance from="above" duration={500} delay={400} style={styles.words}>
          <OnboardingV4SocialProof type={IS_IOS ? 'apple' : 'android'} theme="black" />
          <Text
            role="heading"
            aria-level={1}
            maxFontSizeMultiplier={MAX_DISPLAY_FONT_SCALE}
            style={styles.title}
          >
            {CoreI18n.t('OnboardingV4_Start_title')}
          </Text>
        </OnboardingV4Entrance>
        <OnboardingV4Entrance
          from="above"
          duration={400}
          delay={600}
          style={[styles.buttons, { paddingBottom: Math.max(bottom, Spacing.Two) }]}
        >
          <Button
            accessibilityLabel="onboarding_v4_get_started"
            title={CoreI18n.t('OnboardingV4_Start_button')}
            hapticFeedbackType="medium"
            isLoading={isStarting}
            onPress={onRequestGetStarted}
            onPressIn={onTouchGetStarted}
          />
          <Text
            role="link"
            webHighlightable
            style={styles.terms}
            onPress={() => openInfoPage(Config.termsOfUse)}
          >
            {CoreI18n.t('OnboardingV4_Start_caption')}
          </Text>
        </OnboardingV4Entrance>
      </ScrollView>
    </View>
  )
}

const createStyles = ({ colors, width, isTablet }: StyleContext) =>
  StyleSheet.create({
    screen: { flex: 1, overflow: 'hidden' },
    graphic: { position: 'absolute' },
    content: {
      flexGrow: 1,
      justifyContent: 'flex-end',
      width: '100%',
      maxWidth: WEB_ONBOARDING_CONTENT_WIDTH,
      alignSelf: 'center',
      paddingHorizontal: Spacing.Four,
    },
    words: { alignItems: 'center', paddingBottom: Spacing.Eight },
    title: { ...createDisplayFont(56, width), color: colors.text.primary, textAlign: 'center' },
    buttons: { gap: Spacing.Three, marginBottom: getIsWideLayout(width, isTablet) ? Spacing.Six : 0 },
    terms: {
      ...getResponsiveFonts(width, isTablet).caption.small,
      alignSelf: 'center',
      color: colors.text.secondary,
      textAlign: 'center',
    },
  })
