import { LearningCompleteView } from '@core/Components/LearningComplete/LearningCompleteView'
import type { GalleryPage } from '@core/Gallery/types'
import type { CardAnswerButton } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { AnswerButtonsView } from './AnswerButtonsView'
import { FOOTER_VIEW_HEIGHT } from './learningConstants'
import { type LearningExtraData, updateLearningStateExtraData } from './State/learningState'

const GRADES: CardAnswerButton[] = [
  { type: 'again', repeat: '1 min' },
  { type: 'hard', repeat: '8 min' },
  { type: 'good', repeat: '15 min' },
  { type: 'easy', repeat: '4 d' },
]
const repetition: LearningExtraData = { algorithmType: AlgorithmType.spacedRepetition, answerButtons: GRADES }
const speed: LearningExtraData = {
  algorithmType: AlgorithmType.speedLearning,
  gotItCount: 12,
  notQuiteCount: 3,
  answers: [],
}

function Buttons({ initial, isWaiting }: { initial: LearningExtraData; isWaiting?: boolean }) {
  const [extraData, setExtraData] = useState(initial)
  return (
    <View style={{ height: FOOTER_VIEW_HEIGHT }}>
      <AnswerButtonsView
        extraData={extraData}
        loadingButtonType={isWaiting ? 'good' : undefined}
        onAnswerPress={answer => setExtraData(updateLearningStateExtraData(extraData, answer))}
      />
    </View>
  )
}

const Screen = ({ children }: { children: ReactNode }) => <View style={{ height: 700 }}>{children}</View>
const ignore = () => {}

export const page: GalleryPage = {
  title: 'Study',
  states: [
    { name: 'Grades of spaced repetition', render: () => <Buttons initial={repetition} /> },
    { name: 'The next card is on its way', render: () => <Buttons initial={repetition} isWaiting /> },
    { name: 'Speed learning counts', render: () => <Buttons initial={speed} /> },
    {
      name: 'The end of a session',
      render: () => (
        <Screen>
          <LearningCompleteView
            extraData={{ algorithmType: AlgorithmType.spacedRepetition }}
            numberOfCardsLearned={24}
            isLearningInOffline={false}
            isLoadingNextSession={false}
            onClose={ignore}
            onContinueStudying={ignore}
          />
        </Screen>
      ),
    },
    {
      name: 'Cards are left for another round',
      render: () => (
        <Screen>
          <LearningCompleteView
            extraData={{
              algorithmType: AlgorithmType.speedLearning,
              canContinueStudying: true,
              notQuiteCardsCount: 2,
              gotItCardsCount: 3,
            }}
            numberOfCardsLearned={5}
            isLearningInOffline={false}
            isLoadingNextSession={false}
            onClose={ignore}
            onContinueStudying={ignore}
          />
        </Screen>
      ),
    },
  ],
}
