import { HandPressIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { AnimatedHand } from './AnimatedHand'
import { createStyles } from './createStyles'
import { FADING } from './pingPong'

export function LearningTutorialCardFront({ withHandAnimation }: { withHandAnimation: boolean }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.front}>
      <Text style={styles.label}>{CoreI18n.t('LearningTutorial_Front_quickTutorialLabel')}</Text>
      <Text role="heading" style={styles.title}>
        {CoreI18n.t('LearningTutorial_Front_title')}
      </Text>
      {withHandAnimation && <AnimatedHand icon={HandPressIcon} motion={FADING} />}
    </View>
  )
}
