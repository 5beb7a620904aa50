import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { ArrowIcon } from './ArrowIcon'
import { createStyles } from './createStyles'

const ARROW_SIZE = 48

export function LearningTutorialCardBack() {
  const styles = useStyles(createStyles)
  const textStyles = { highlight: styles.highlight }
  return (
    <View style={styles.back}>
      <Text style={styles.text}>{CoreI18n.t('LearningTutorial_Back_text_spacedRepetition')}</Text>
      <TaggedText style={styles.text} textStyles={textStyles}>
        {CoreI18n.t('LearningTutorial_Back_text_4buttons')}
      </TaggedText>
      <View style={styles.illustration}>
        <View style={styles.easy}>
          <Text allowFontScaling={false} style={styles.easyTitle}>
            {CoreI18n.t('LearningTutorial_Back_block_easy')}
          </Text>
          <Text allowFontScaling={false} style={styles.easyTime}>
            {CoreI18n.t('LearningTutorial_Back_block_1d')}
          </Text>
        </View>
        <View style={styles.time}>
          <TaggedText allowFontScaling={false} style={styles.timeText} textStyles={textStyles}>
            {CoreI18n.t('LearningTutorial_Back_block_time')}
          </TaggedText>
        </View>
        <ArrowIcon size={ARROW_SIZE} colorToken="system.primary" style={styles.arrow} />
      </View>
    </View>
  )
}
