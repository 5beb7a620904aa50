import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { LearningExtraData } from '../State/learningState'
import { AnswerButton } from './AnswerButton'
import { createStyles } from './createStyles'

type Props = {
  extraData: LearningExtraData
  /** The grade whose next card is still on its way. */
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

/** The grades that can be given to the card: those that the service offers, or the two of speed learning. */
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
