import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { useShortcutScope } from '@core/DesignSystem/KeyboardShortcuts/useShortcutScope'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { StyleSheet, View } from 'react-native'
import { TTSTutorialSvg } from './TTSTutorialSvg'

/** Explains that the user can mark a part of a text, and that only this part is then spoken. */
export function TTSTutorialBulletin({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const styles = useStyles(createStyles)
  useShortcutScope(ShortcutScopeKey.ttsTutorial, isVisible)
  return (
    <Bulletin
      accessibilityLabel={CoreI18n.t('TextToSpeech_Tutorial_title')}
      isVisible={isVisible}
      onClose={onClose}
      withScrollView
    >
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          {CoreI18n.t('TextToSpeech_Tutorial_title')}
        </Text>
        <Text style={styles.description}>{CoreI18n.t('TextToSpeech_Tutorial_description')}</Text>
        <View style={styles.picture}>
          <TTSTutorialSvg />
        </View>
      </View>
    </Bulletin>
  )
}

const createStyles = ({ colors, fonts, isTablet }: StyleContext) =>
  StyleSheet.create({
    content: { gap: Spacing.Three },
    title: { ...fonts.heading.h3, color: colors.text.primary },
    description: { ...fonts.paragraph.medium, color: colors.text.secondary },
    picture: { width: isTablet ? '50%' : '100%', aspectRatio: 343 / 212, alignSelf: 'center' },
  })
