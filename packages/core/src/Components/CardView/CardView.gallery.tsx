import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { CardView } from './CardView'
import { HOSTILE_CARD, SAMPLE_CARDS, SAMPLE_SPEECH } from './Gallery/sampleCards'
import type { CardViewProps } from './types'

type SampleProps = Partial<CardViewProps> & { question: string; answer: string; height?: number }

/** A card as the study screen frames it. A tap turns it. */
function Sample({ question, answer, height = 420, ...props }: SampleProps) {
  const { colors } = useTheme()
  const [isAnswer, setIsAnswer] = useState(true)
  const other = isAnswer ? question : answer
  return (
    <View style={{ height, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.system.surface }}>
      <CardView
        {...props}
        cardId={1}
        deckId={1}
        rawHtml={isAnswer ? answer : question}
        isAnswer={isAnswer}
        upcomingSides={[{ ...props, rawHtml: other, isAnswer: !isAnswer }]}
        onTap={() => setIsAnswer(!isAnswer)}
      />
    </View>
  )
}

const KINDS = Object.entries(SAMPLE_CARDS).map(([name, card]) => ({
  name,
  render: () => (
    <Sample {...card} {...(name === 'speech' && { ttsMap: SAMPLE_SPEECH, frontTTS: 'a', backTTS: 'b' })} />
  ),
}))

export const page: GalleryPage = {
  title: 'CardView',
  states: [
    ...KINDS,
    {
      name: 'a preset of its own',
      render: () => (
        <Sample
          {...SAMPLE_CARDS.text}
          cardPreset={{
            fontFamily: 'merriWeather',
            fontSize: 18,
            fontAlignment: 'left',
            separatorThickness: 3,
          }}
        />
      ),
    },
    {
      name: 'hostile',
      render: () => <Sample question={HOSTILE_CARD} answer={HOSTILE_CARD} />,
    },
  ],
}
