import { Config } from '@core/Config/Config'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { FocusAwareStatusBar } from '@core/DesignSystem/FocusAwareStatusBar/FocusAwareStatusBar'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { Text } from '@core/DesignSystem/Text/Text'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_IOS, IS_WEB } from '@core/Platform/Flags'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { openURL } from '@core/Services/Links/openURL'
import { ScrollView, useWindowDimensions, View } from 'react-native'
import { MAX_DISPLAY_FONT_SCALE } from '../Layout/createDisplayFont'
import { OnboardingV4Entrance } from '../Layout/OnboardingV4Entrance'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { OnboardingV4SocialProof } from '../SocialProof/OnboardingV4SocialProof'
import { createStyles } from './createStyles'
import { getStartGraphicFrame } from './getStartGraphicFrame'
import { StartGraphic } from './StartGraphic'

type Props = { onRequestGetStarted: () => void }

/** The first thing that anybody sees. */
export function OnboardingV4StartView({ onRequestGetStarted }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  const { bottom } = useSafeAreaInsets()
  const window = useWindowDimensions()
  const isTablet = useIsTablet()
  const frame = getStartGraphicFrame({ ...window, isTablet, isWeb: IS_WEB })
  useLogEventOnMount('view_ob_start_screen')

  return (
    <View style={styles.screen}>
      <FocusAwareStatusBar barStyle="dark-content" />
      {frame && (
        <OnboardingV4Entrance from="below" duration={600} delay={200} style={[styles.graphic, frame]}>
          <StartGraphic width={frame.width} />
        </OnboardingV4Entrance>
      )}
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <OnboardingV4Entrance from="above" duration={500} delay={400} style={styles.words}>
          <OnboardingV4SocialProof type={IS_IOS ? 'apple' : 'android'} theme="black" />
          <Text role="heading" maxFontSizeMultiplier={MAX_DISPLAY_FONT_SCALE} style={styles.title}>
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
            onPress={onRequestGetStarted}
          />
          <Text webHighlightable style={styles.terms} onPress={() => openURL(Config.termsOfUse)}>
            {CoreI18n.t('OnboardingV4_Start_caption')}
          </Text>
        </OnboardingV4Entrance>
      </ScrollView>
    </View>
  )
}
