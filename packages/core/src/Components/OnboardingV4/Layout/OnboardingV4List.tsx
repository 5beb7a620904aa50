import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { ChevronRightIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { getResponsiveFonts } from './getResponsiveFonts'
import { useOnboardingV4StylesArgs } from './useOnboardingV4StylesArgs'

const RAISED: ViewStyle = {
  minHeight: Spacing.Twenty,
  shadowColor: ColorPrimitive.Blue200,
  shadowOffset: { width: 0, height: Spacing.One },
  shadowOpacity: 1,
  shadowRadius: 0,
  elevation: 4,
}

const createStyles =
  (type: 'default' | 'check') =>
  ({ colors, width, isTablet }: StyleContext) =>
    StyleSheet.create({
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: Spacing.Four,
        paddingHorizontal: Spacing.Five,
        paddingVertical: type === 'check' ? Spacing.Five : Spacing.Three,
        borderRadius: Radius.XL,
        backgroundColor: colors.system.surface,
        ...(type === 'default' && RAISED),
      },
      icon: { width: Spacing.Ten, height: Spacing.Ten, alignItems: 'center', justifyContent: 'center' },
      title: {
        ...getResponsiveFonts(width, isTablet).paragraph.large,
        flex: 1,
        // Otherwise a long word pushes the arrow out in browsers.
        minWidth: 0,
        color: colors.text.primary,
      },
    })

type Props = {
  title: string
  icon?: IconComponent
  /** A "check" row has only the title. */
  type?: 'default' | 'check'
  onPress: () => void
}

/** An answer. A press on it also continues. */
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
