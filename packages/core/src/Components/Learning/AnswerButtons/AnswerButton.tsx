import { ButtonBase } from '@core/DesignSystem/Buttons/ButtonBase/ButtonBase'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { View } from 'react-native'
import { getAnswerColors } from '../getAnswerColors'
import { BUTTON_TYPE_SHORTCUT_TYPE_MAP, getTitle } from './answerTitles'
import { createStyles } from './createStyles'

type Props = {
  type: CardAnswerButtonType
  /** When the card comes back after this grade. */
  repeat?: string
  isLoading?: boolean
  onPress: () => void
}

export function AnswerButton({ type, repeat, isLoading = false, onPress }: Props) {
  const styles = useStyles(createStyles)
  const { background, text } = getAnswerColors(useTheme().colors, type)
  const title = getTitle(type)
  return (
    <ButtonBase
      accessibilityLabel={`learning_answer_button_${title}`}
      aria-busy={isLoading}
      shortcutType={BUTTON_TYPE_SHORTCUT_TYPE_MAP[type]}
      isNativeShortcutEnabled
      onPress={onPress}
      style={[styles.button, { backgroundColor: background }]}
    >
      {isLoading && (
        <ActivityIndicator withNoPaddings activityIndicatorColor={text} containerStyle={styles.spinner} />
      )}
      <View style={isLoading && styles.hidden}>
        <Text style={[styles.title, { color: text, textAlign: 'center' }]} maxFontSizeMultiplier={1.4}>
          {title}
        </Text>
        {!!repeat && (
          <Text style={[styles.repeat, { color: text, textAlign: 'center' }]} maxFontSizeMultiplier={1.4}>
            {repeat}
          </Text>
        )}
      </View>
    </ButtonBase>
  )
}
