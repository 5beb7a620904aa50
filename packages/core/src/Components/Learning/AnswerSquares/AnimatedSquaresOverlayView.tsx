import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import { createStyles, FADE_DURATION } from './createStyles'
import { Square } from './Square'

export type AnswerSquaresHandle = {
  /** Confirms a grade: its square fades in, stays a moment and fades out. */
  fadeSquare: (type: CardAnswerButtonType) => void
}

const TYPES: Readonly<Record<AlgorithmType, readonly CardAnswerButtonType[]>> = {
  [AlgorithmType.spacedRepetition]: [
    CardAnswerButtonType.again,
    CardAnswerButtonType.good,
    CardAnswerButtonType.easy,
    CardAnswerButtonType.hard,
  ],
  [AlgorithmType.speedLearning]: [CardAnswerButtonType.notQuite, CardAnswerButtonType.gotIt],
}

type Timers = Map<CardAnswerButtonType, ReturnType<typeof setTimeout>>

/** Lies over the card and lets every touch through. */
export function AnimatedSquaresOverlayView({
  ref,
  algorithmType,
}: {
  ref: Ref<AnswerSquaresHandle>
  algorithmType: AlgorithmType
}) {
  const styles = useStyles(createStyles)
  const [visibleTypes, setVisibleTypes] = useState<readonly CardAnswerButtonType[]>([])
  const timers = useRef<Timers>(new Map())

  useEffect(() => {
    const running = timers.current
    return () => {
      for (const timer of running.values()) clearTimeout(timer)
    }
  }, [])

  useImperativeHandle(ref, () => ({
    fadeSquare: type => {
      const hide = () => setVisibleTypes(types => types.filter(other => other !== type))
      clearTimeout(timers.current.get(type))
      timers.current.set(type, setTimeout(hide, 2 * FADE_DURATION))
      setVisibleTypes(types => [...types.filter(other => other !== type), type])
    },
  }))

  return (
    <View style={styles.overlay} pointerEvents="none" aria-hidden>
      {TYPES[algorithmType].map(type => (
        <Square key={type} type={type} isVisible={visibleTypes.includes(type)} />
      ))}
    </View>
  )
}
