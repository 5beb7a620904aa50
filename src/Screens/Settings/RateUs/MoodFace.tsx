import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { FeedbackType } from '@core/Store/Feedback/FeedbackAPI'
import Svg, { Circle, Path } from 'react-native-svg'

const HEART = 'c-2.6-4.4-8.2-1-5.6 2.8 1.3 1.9 3.6 3.5 5.6 5 2-1.5 4.3-3.1 5.6-5 2.6-3.8-3-7.2-5.6-2.8z'

const MOUTHS: Record<FeedbackType, string> = {
  not_at_all: 'M15 33c2.4-4.6 15.6-4.6 18 0',
  its_okay: 'M16 31h16',
  a_lot: 'M15 28c2.8 6.2 15.2 6.2 18 0',
  love_it: 'M14 27h20c-1 11-19 11-20 0z',
}

type Props = { mood: FeedbackType; isFaded: boolean }

export function MoodFace({ mood, isFaded }: Props) {
  const { colors } = useTheme()
  const ink = colors.constants.black
  const isInLove = mood === 'love_it'
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48" opacity={isFaded ? 0.45 : 1} aria-hidden>
      <Circle cx={24} cy={24} r={22} fill={colors.colors.orange} />
      {isInLove ? (
        <Path d={`M16 15${HEART}M32 15${HEART}`} fill={colors.colors.red} />
      ) : (
        <>
          <Circle cx={17} cy={19} r={2.6} fill={ink} />
          <Circle cx={31} cy={19} r={2.6} fill={ink} />
        </>
      )}
      <Path
        d={MOUTHS[mood]}
        fill={isInLove ? ink : 'none'}
        stroke={ink}
        strokeWidth={2.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
