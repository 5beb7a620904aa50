import { ButtonBase } from '@core/DesignSystem/Buttons/ButtonBase/ButtonBase'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BUTTON_TYPE_SHORTCUT_TYPE_MAP, getTitle } from './answerTitles'
import { getAnswerColors } from './getAnswerColors'
import type { LearningExtraData } from './State/learningState'

type AnswerButtonProps = {
  type: CardAnswerButtonType
  /** When the card returns after this grade. */
  repeat?: string
  isLoading?: boolean
  onPress: () => void
}

function AnswerButton({ type, repeat, isLoading = false, onPress }: AnswerButtonProps) {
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

type Props = {
  extraData: LearningExtraData
  /** The grade whose next card is still loading. */
  loadingButtonType?: CardAnswerButtonType
  onAnswerPress: (answer: CardAnswerButtonType) => void
}

function AnswerButtonsViewBase({ children }: { children: ReactNode }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.base}>
      <View style={styles.row}>{children}</View>
    </View>
  )
}

/** The grades for the card: those that the service offers, or the two of speed learning. */
export function AnswerButtonsView({ extraData, loadingButtonType, onAnswerPress }: Props) {
  const styles = useStyles(createStyles)
  const renderButton = (type: CardAnswerButtonType, repeat?: string) => (
    <AnswerButton
      key={type}
      type={type}
      repeat={repeat}
      isLoading={type === loadingButtonType}
      onPress={() => onAnswerPress(type)}
    />
  )
  return (
    <View style={styles.container}>
      <AnswerButtonsViewBase>
        {extraData.algorithmType === AlgorithmType.spacedRepetition ? (
          extraData.answerButtons.map(({ type, repeat }) => renderButton(type, repeat))
        ) : (
          <>
            <View style={styles.half}>
              <Text style={[styles.count, styles.notQuiteCount]}>{extraData.notQuiteCount}</Text>
              {renderButton(CardAnswerButtonType.notQuite)}
            </View>
            <View style={styles.half}>
              {renderButton(CardAnswerButtonType.gotIt)}
              <Text style={[styles.count, styles.gotItCount]}>{extraData.gotItCount}</Text>
            </View>
          </>
        )}
      </AnswerButtonsViewBase>
    </View>
  )
}

const MAX_WEB_WIDTH = 612
const COUNT_WIDTH = 58

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { width: '100%', height: '100%', alignItems: 'center' },
    base: { width: '100%', height: '100%', ...(IS_WEB && { maxWidth: MAX_WEB_WIDTH }) },
    row: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'stretch',
      gap: Spacing.One + Spacing.Half,
      borderRadius: Radius.L,
      backgroundColor: colors.system.surface,
    },
    half: { flex: 1, flexDirection: 'row', alignItems: 'center' },
    button: {
      flexGrow: 1,
      alignSelf: 'stretch',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: Spacing.One,
      borderRadius: Radius.M,
    },
    title: fonts.paragraph.medium,
    repeat: fonts.caption.medium,
    hidden: { opacity: 0 },
    spinner: { position: 'absolute' },
    count: { width: COUNT_WIDTH, textAlign: 'center', ...fonts.paragraph.medium },
    notQuiteCount: { color: colors.learnButtons.text.hard },
    gotItCount: { color: colors.learnButtons.text.good },
  })
