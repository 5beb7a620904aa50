import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { LibraryCategory } from '@core/Models/LibraryDeck'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'

type Props = { category: LibraryCategory; onPress: (category: LibraryCategory) => void }

export function CategoryCell({ category, onPress }: Props) {
  const { name, iconUrl, gradientColors } = category
  const styles = useStyles(createStyles)
  const { primary } = useTheme().colors.system
  return (
    <TouchableOpacity
      isPressInScaleEnabled
      accessibilityLabel={`library_category_cell_button_${name}`}
      onPress={() => {
        AppAnalytics.getInstance().logEvent('click_library_category', { category: name })
        onPress(category)
      }}
    >
      <LinearGradient
        colors={[gradientColors?.to ?? primary, gradientColors?.from ?? primary]}
        start={{ x: 0, y: 1 }}
        end={{ x: 1, y: 0 }}
        style={styles.chip}
      >
        {!!iconUrl && <Image source={iconUrl} style={styles.icon} accessibilityLabel="" />}
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </LinearGradient>
    </TouchableOpacity>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Two,
      padding: Spacing.Four,
      borderRadius: Radius.L,
      overflow: 'hidden',
    },
    icon: { width: 24, height: 24 },
    name: { ...fonts.button.medium, color: colors.constants.white },
  })
