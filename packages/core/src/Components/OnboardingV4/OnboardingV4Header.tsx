import { getTouchSlop } from '@core/DesignSystem/Buttons/getTouchSlop'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { BackIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { clamp } from '@core/Utils/clamp'
import { StyleSheet, View } from 'react-native'
import { WEB_ONBOARDING_CONTENT_WIDTH } from './Layout/constants'
import { useOnboardingV4Styles } from './Layout/useOnboardingV4Styles'

type Props = {
  isVisible: boolean
  /** From 0 to 1. Without it there is no bar. */
  progress?: number
  onRequestBack: () => void
}

export function OnboardingV4Header({ isVisible, progress, onRequestBack }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  const { top } = useSafeAreaInsets()
  // During its fade-out the header already ignores touches, keys and screen readers.
  const shield: object = IS_WEB ? { inert: !isVisible } : { 'aria-hidden': !isVisible }
  return (
    <MotionView
      {...shield}
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={[styles.header, styles.fading, { top, opacity: isVisible ? 1 : 0 }]}
    >
      <View role="banner" style={styles.row}>
        <TouchableOpacity
          accessibilityLabel="back"
          spokenName={CoreI18n.t('Spoken_Back')}
          hitSlop={getTouchSlop(Spacing.Eight, true)}
          onPress={onRequestBack}
          style={styles.side}
        >
          <BackIcon colorToken="text.primary" />
        </TouchableOpacity>
        <View style={styles.middle}>
          {progress !== undefined && (
            <View
              role="progressbar"
              aria-label={CoreI18n.t('Spoken_Progress')}
              aria-valuemin={0}
              aria-valuemax={100}
              aria-valuenow={Math.round(progress * 100)}
              style={styles.track}
            >
              <MotionView
                style={[styles.fill, styles.growing, { width: `${clamp(progress, 0, 1) * 100}%` }]}
              />
            </View>
          )}
        </View>
        <View style={styles.side} />
      </View>
    </MotionView>
  )
}

const createStyles = ({ colors }: StyleContext) => ({
  ...StyleSheet.create({
    header: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: DEFAULT_NAVIGATION_BAR_HEIGHT,
      zIndex: ZIndex.one,
    },
    row: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Three,
      width: '100%',
      maxWidth: WEB_ONBOARDING_CONTENT_WIDTH,
      alignSelf: 'center',
      paddingHorizontal: Spacing.Four,
    },
    side: { width: Spacing.Eight, height: Spacing.Eight, alignItems: 'center', justifyContent: 'center' },
    middle: { flex: 1, alignItems: 'center' },
    track: {
      width: 230,
      maxWidth: '100%',
      height: Spacing.Two,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.surface,
      overflow: 'hidden',
    },
    fill: { height: '100%', borderRadius: Radius.Full, backgroundColor: colors.system.primary },
  }),
  ...createMotionStyles({
    fading: { transitionProperty: 'opacity', transitionDuration: 300 },
    growing: { transitionProperty: 'width', transitionDuration: 400, transitionTimingFunction: 'ease-out' },
  }),
})
