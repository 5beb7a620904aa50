import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { BackIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { MotionView } from '@core/Platform/MotionView'
import { View } from 'react-native'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { createStyles } from './createStyles'

type Props = {
  /** From 0 to 1. Without it there is no bar. */
  progress?: number
  onRequestBack: () => void
}

export function OnboardingV4Header({ progress, onRequestBack }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  const { top } = useSafeAreaInsets()
  return (
    <MotionView style={[styles.header, styles.appearing, { top }]}>
      <View style={styles.row}>
        <TouchableOpacity aria-label="Back" onPress={onRequestBack} style={styles.side}>
          <BackIcon colorToken="text.primary" />
        </TouchableOpacity>
        <View style={styles.middle}>
          {progress !== undefined && (
            <View
              role="progressbar"
              aria-valuemin={0}
              aria-valuemax={100}
              aria-valuenow={Math.round(progress * 100)}
              style={styles.track}
            >
              <MotionView
                style={[
                  styles.fill,
                  styles.growing,
                  { width: `${Math.min(Math.max(progress, 0), 1) * 100}%` },
                ]}
              />
            </View>
          )}
        </View>
        <View style={styles.side} />
      </View>
    </MotionView>
  )
}
