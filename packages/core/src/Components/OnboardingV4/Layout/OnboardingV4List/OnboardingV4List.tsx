import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { ChevronRightIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import { View } from 'react-native'
import { useOnboardingV4StylesArgs } from '../useOnboardingV4StylesArgs'
import { createStyles } from './createStyles'

type Props = {
  title: string
  icon?: IconComponent
  /** A "check" row is the title alone. */
  type?: 'default' | 'check'
  onPress: () => void
}

/** One answer. Pressing it is all that it takes. */
export function OnboardingV4List({ title, icon: Icon, type = 'default', onPress }: Props) {
  const styles = useOnboardingV4StylesArgs(createStyles, [type])
  return (
    <TouchableOpacity
      isPressInScaleEnabled
      hapticFeedbackType="light"
      accessibilityLabel={`onboarding_v4_list_${title}`}
      onPress={onPress}
      style={styles.row}
    >
      {type === 'default' && Icon && (
        <View style={styles.icon}>
          <Icon size={40} />
        </View>
      )}
      <Text style={styles.title}>{title}</Text>
      {type === 'default' && <ChevronRightIcon colorToken="system.onSurfaceDisabled" />}
    </TouchableOpacity>
  )
}
