import { useKeepToastsOff } from '@core/Components/Common/Toast/useKeepToastsOff'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import { Activity, useEffect, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { AnswerButtonsView } from '../AnswerButtons/AnswerButtonsView'
import { FOOTER_VIEW_HEIGHT } from '../learningConstants'
import type { LearningViewState } from '../State/learningState'
import { ToggleTypeInValueButton } from '../TypedAnswer/ToggleTypeInValueButton'
import { TapToShowAnswerView } from './TapToShowAnswerView'
import { UndoButton } from './UndoButton'

type Props = {
  state: LearningViewState
  loadingButtonType?: CardAnswerButtonType
  isTypingAnswer: boolean
  onToggleTypeAnswer: () => void
  onReveal: () => void
  onAnswer: (answer: CardAnswerButtonType) => void
  onUndo?: () => void
  style?: StyleProp<ViewStyle>
  undoButtonStyle?: StyleProp<ViewStyle>
}

/** Without a style of its own, the browser's outline has a width of its own. */
const NO_OUTLINE: ViewStyle = { outlineStyle: 'solid', outlineWidth: 0 }

/** Milliseconds, so that the next card is drawn first. */
const FOCUS_DELAY = 100

/** What can be done next: reveal the answer, then grade it. */
export function LearningFooter(props: Props) {
  const { state, loadingButtonType, onUndo } = props
  const footer = useRef<View>(null)
  useKeepToastsOff(FOOTER_VIEW_HEIGHT + Spacing.Four)

  // The pressed button goes, and the focus with it: a screen reader would start again at the top of the page. No
  // button takes it, since the key that revealed the answer would then grade it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what changes the buttons.
  useEffect(() => {
    const keepFocus = () => {
      if (footer.current && !KeyboardFocus.getHolder()) KeyboardFocus.enter(footer.current)
    }
    const timer = setTimeout(keepFocus, FOCUS_DELAY)
    return () => clearTimeout(timer)
  }, [state.isAnswerShown, state.data])

  // Both rows stay in place for the whole session. To make them anew would hold up each card.
  return (
    <View ref={footer} tabIndex={-1} role="group" style={[props.style, NO_OUTLINE]}>
      <Activity mode={state.isAnswerShown ? 'visible' : 'hidden'}>
        <AnswerButtonsView
          extraData={state.extraData}
          loadingButtonType={loadingButtonType}
          onAnswerPress={props.onAnswer}
        />
      </Activity>
      <Activity mode={state.isAnswerShown ? 'hidden' : 'visible'}>
        <ToggleTypeInValueButton isVisible={props.isTypingAnswer} onPress={props.onToggleTypeAnswer} />
        <TapToShowAnswerView onPress={props.onReveal} />
        <UndoButton isEnabled={onUndo !== undefined} onPress={onUndo} style={props.undoButtonStyle} />
      </Activity>
    </View>
  )
}
