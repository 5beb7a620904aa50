import { HandDownIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { AnimatedHand } from './AnimatedHand'
import { createStyles } from './createStyles'
import { SINKING } from './pingPong'

/** Points at the grades. */
export function LearningTutorialFooter({ shouldShowSeparator }: { shouldShowSeparator: boolean }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.footer}>
      {shouldShowSeparator && (
        <View style={styles.separator}>
          <Separator />
        </View>
      )}
      <TaggedText style={styles.text} textStyles={{ highlight: styles.highlight }}>
        {CoreI18n.t('LearningTutorial_Back_rate')}
      </TaggedText>
      <AnimatedHand icon={HandDownIcon} motion={SINKING} />
    </View>
  )
}
