import { type IconComponent, makeIcon } from '@core/DesignSystem/Icons/makeIcon'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ZIndex } from '@core/DesignSystem/Tokens/ZIndex'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { AlgorithmType } from '@core/Models/DeckEnums'
import { IS_WEB } from '@core/Platform/Flags'
import { MotionView } from '@core/Platform/MotionView'
import Check from 'lucide-react-native/icons/check'
import CheckCheck from 'lucide-react-native/icons/check-check'
import EqualApproximately from 'lucide-react-native/icons/equal-approximately'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getAnswerColors } from './getAnswerColors'

const AgainIcon = makeIcon(RotateCcw)
const HardIcon = makeIcon(EqualApproximately)
const GoodIcon = makeIcon(Check)
const EasyIcon = makeIcon(CheckCheck)

const TYPE_TO_ICON_MAP: Readonly<Record<CardAnswerButtonType, IconComponent>> = {
  [CardAnswerButtonType.again]: AgainIcon,
  [CardAnswerButtonType.hard]: HardIcon,
  [CardAnswerButtonType.notQuite]: HardIcon,
  [CardAnswerButtonType.good]: GoodIcon,
  [CardAnswerButtonType.gotIt]: GoodIcon,
  [CardAnswerButtonType.easy]: EasyIcon,
}

/** The square in the colour of a grade. */
function Square({ type, isVisible }: { type: CardAnswerButtonType; isVisible: boolean }) {
  const styles = useStyles(createStyles)
  const { background, text } = getAnswerColors(useTheme().colors, type)
  const Icon = TYPE_TO_ICON_MAP[type]
  return (
    <MotionView
      style={[
        styles.square,
        type === CardAnswerButtonType.again ? styles.left : styles.right,
        {
          backgroundColor: background,
          opacity: isVisible ? 1 : 0,
          transitionProperty: 'opacity',
          transitionDuration: FADE_DURATION,
        },
      ]}
    >
      <Icon color={text} size={ICON_SIZE} />
    </MotionView>
  )
}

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

/** Lies over the card and ignores touches. */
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

const SIZE = 48
const ICON_SIZE = 28
/** The duration in milliseconds. */
const FADE_DURATION = 500

const INSET = IS_WEB ? Spacing.Five : Spacing.Four

const createStyles = () =>
  StyleSheet.create({
    overlay: { position: 'absolute', top: INSET, left: INSET, right: INSET, zIndex: ZIndex.one },
    square: {
      position: 'absolute',
      top: 0,
      width: SIZE,
      height: SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.L,
    },
    left: { left: 0 },
    right: { right: 0 },
  })
