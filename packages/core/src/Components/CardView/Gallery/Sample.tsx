import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { useState } from 'react'
import { View } from 'react-native'
import { CardView } from '../CardView'
import type { CardViewProps } from '../types'

type Props = Partial<CardViewProps> & { question: string; answer: string }

/** A card in a frame as in study. It turns with a tap, and after that also with the space bar. */
export function Sample({ question, answer, ...props }: Props) {
  const { colors } = useTheme()
  const [isAnswer, setIsAnswer] = useState(true)
  const other = isAnswer ? question : answer
  const turn = () => setIsAnswer(!isAnswer)
  return (
    <View
      style={{ height: 420, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.system.surface }}
    >
      <CardView
        {...props}
        cardId={1}
        deckId={1}
        rawHtml={isAnswer ? answer : question}
        isAnswer={isAnswer}
        upcomingSides={[{ ...props, rawHtml: other, isAnswer: !isAnswer }]}
        onTap={turn}
        shortcuts={[{ type: 'flip', handler: turn }]}
      />
    </View>
  )
}
