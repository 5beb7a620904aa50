import { DISABLED_OPACITY } from '@core/DesignSystem/Buttons/constants'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { AILoader } from '@core/DesignSystem/Loaders/AILoader/AILoader'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { CHIP_HEIGHT } from './constants'

type Props = {
  title: string
  onPress: () => void
  isSelected?: boolean
  /** Its task is being done. */
  isLoading?: boolean
  isDisabled?: boolean
}

/** A template as a chip with a rim in the colours of everything that is generated. */
export function AITemplateItem(props: Props) {
  const { title, onPress, isSelected = false, isLoading = false, isDisabled = false } = props
  const { gradient } = useTheme().colors
  const styles = useStylesArgs(createStyles, [isSelected, isLoading])
  return (
    <TouchableOpacity
      accessibilityLabel="template_item"
      aria-label={title}
      aria-selected={isSelected}
      aria-busy={isLoading}
      isDisabled={isDisabled || isSelected || isLoading}
      onPress={onPress}
      style={[styles.chip, isDisabled && styles.disabled]}
    >
      <LinearGradient
        colors={gradient.ai}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.plate} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {isLoading && <AILoader size="S" withOutline={false} style={styles.loader} />}
    </TouchableOpacity>
  )
}

const RIM = 2
const LONGEST_TITLE = 260

const createStyles =
  (isSelected: boolean, isLoading: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      chip: {
        height: CHIP_HEIGHT,
        justifyContent: 'center',
        alignItems: 'center',
        paddingHorizontal: Spacing.Three,
        borderRadius: Radius.S,
        overflow: 'hidden',
      },
      disabled: { opacity: DISABLED_OPACITY },
      plate: {
        position: 'absolute',
        top: RIM,
        right: RIM,
        bottom: RIM,
        left: RIM,
        borderRadius: Radius.S - RIM,
        backgroundColor: colors.system.surface,
        opacity: isSelected ? 0.8 : 1,
      },
      title: {
        ...fonts.paragraph.medium,
        maxWidth: LONGEST_TITLE,
        color: colors.text.primary,
        opacity: isLoading ? 0 : 1,
      },
      loader: { position: 'absolute' },
    })
