import { StarsRating } from '@core/Components/Common/StarsRating/StarsRating'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'

export function RateView({ onStarPress }: { onStarPress: (star: number) => void }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.container}>
      <StarsRating
        hasGapBetweenStars
        size={32}
        inactiveColorToken="system.onSurfaceDisabled"
        onPress={onStarPress}
      />
      <Text style={styles.caption}>{CoreI18n.t('LearningComplete_rate_this_deck')}</Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center', gap: Spacing.Two, paddingTop: Spacing.Eight },
    caption: { ...fonts.caption.medium, color: colors.text.secondary },
  })
