import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { createStyles } from './createStyles'

type Props = {
  /** Starts at 1. */
  currentCard: number
  totalCards: number
}

export function CardPreviewCounter({ currentCard, totalCards }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.counter} aria-live="polite">
      <Text style={styles.counterText} numberOfLines={1}>
        {currentCard}
        <Text style={styles.counterTotal}>{CoreI18n.t('CardPreview_Header_Title', { totalCards })}</Text>
      </Text>
    </View>
  )
}
