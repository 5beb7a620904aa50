import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import type { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import type { LearningCardData } from '@core/Store/Learning/learningSchemas'
import { useState } from 'react'
import { View } from 'react-native'
import { AnswerButtonsView } from '../AnswerButtons/AnswerButtonsView'
import { createLearningStyles } from '../createLearningStyles'
import { DoubleTapShield } from '../Footer/DoubleTapShield'
import { TapToShowAnswerView } from '../Footer/TapToShowAnswerView'
import { UndoButton } from '../Footer/UndoButton'
import { getInitialLearningState } from '../State/learningState'
import { ToggleTypeInValueButton } from '../TypedAnswer/ToggleTypeInValueButton'
import { createStyles } from './createStyles'
import { LearningTutorialCardBack } from './LearningTutorialCardBack'
import { LearningTutorialCardFront } from './LearningTutorialCardFront'
import { LearningTutorialFooter } from './LearningTutorialFooter'

type Props = { learningData: LearningCardData; onFinishTutorial: () => void }

/** One card about the cards, which is revealed and graded like all that follow it. */
export function LearningTutorialView({ learningData, onFinishTutorial }: Props) {
  const sharedStyles = useStylesArgs(createLearningStyles, [])
  const styles = useStyles(createStyles)
  const [isAnswerShown, reveal] = useBoolean()
  const [{ extraData }] = useState(() => getInitialLearningState(learningData))
  const [viewHeight, setViewHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  const isScrollable = viewHeight > 0 && contentHeight > viewHeight
  useLogEventOnMount('view_sr_buttons_tutorial')

  const finish = (answer: CardAnswerButtonType) => {
    AppAnalytics.getInstance().logEvent('answer_sr_buttons_tutorial', { answer })
    SyncStorage.setBool(SyncStorageKey.LearningTutorialShown, true)
    onFinishTutorial()
  }

  return (
    <View style={sharedStyles.container}>
      <TabletWrapper style={sharedStyles.tabletWrapper}>
        <View style={sharedStyles.contentContainer}>
          <View
            style={[sharedStyles.cardContainer, styles.card]}
            onTouchStart={reveal}
            onPointerDown={reveal}
          >
            <ScrollView
              style={styles.scrollView}
              contentContainerStyle={styles.content}
              scrollEnabled={isScrollable}
              onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}
              onContentSizeChange={(_, height) => setContentHeight(height)}
            >
              <LearningTutorialCardFront withHandAnimation={!isAnswerShown} />
              {isAnswerShown && (
                <>
                  <Separator />
                  <LearningTutorialCardBack />
                </>
              )}
            </ScrollView>
            {isAnswerShown && <LearningTutorialFooter shouldShowSeparator={isScrollable} />}
          </View>
          <View style={sharedStyles.footerContainer}>
            {isAnswerShown ? (
              <AnswerButtonsView extraData={extraData} onAnswerPress={finish} />
            ) : (
              <>
                <ToggleTypeInValueButton isVisible={false} isDisabled />
                <TapToShowAnswerView onPress={reveal} />
                <UndoButton isEnabled={false} style={sharedStyles.undoButton} />
              </>
            )}
            <DoubleTapShield key={String(isAnswerShown)} />
          </View>
        </View>
      </TabletWrapper>
    </View>
  )
}
