import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { StyleSheet, View } from 'react-native'
import Svg, { G, Path } from 'react-native-svg'
import { getSocialProofSize, type SocialProofTheme, type SocialProofType } from './getSocialProofSize'

const OUTER_LEAF = 'M0 0c2-6 8-9 14-7-1 6-7 10-14 7z'
const INNER_LEAF = 'M0 0c5-4 11-3 15 1-4 4-11 4-15-1z'
/** The positions and rotations of the pairs of leaves. */
const LEAVES = [
  { x: 27.3, y: 51.6, turn: 205 },
  { x: 20.2, y: 43.4, turn: 231 },
  { x: 18, y: 33.2, turn: 257 },
  { x: 21, y: 23.2, turn: 283 },
  { x: 28.7, y: 15.4, turn: 309 },
]
const STAR = 'M0-8.5l2.5 5.3 5.8.8-4.2 4 1 5.8L0 4.6l-5.1 2.8 1-5.8-4.2-4 5.8-.8z'
/** A phone, a play sign and a heart. */
const MARKS: Record<SocialProofType, string> = {
  apple:
    'M-6-12h12a3.5 3.5 0 0 1 3.5 3.5v17A3.5 3.5 0 0 1 6 12H-6a3.5 3.5 0 0 1-3.5-3.5v-17A3.5 3.5 0 0 1-6-12zM-6-8.5v15H6v-15z',
  android: 'M-6-9.5a2 2 0 0 1 3-1.7l13 8.5a2 2 0 0 1 0 3.4l-13 8.5a2 2 0 0 1-3-1.7z',
  rating: 'M0 9C-8 3.5-11 0-11-4.5A5.5 5.5 0 0 1 0-6.5 5.5 5.5 0 0 1 11-4.5C11 0 8 3.5 0 9z',
}

const Branch = () =>
  LEAVES.map(({ x, y, turn }) => (
    <G key={turn} transform={`translate(${x} ${y}) rotate(${turn})`}>
      <Path d={OUTER_LEAF} transform="scale(0.85)" />
      <Path d={INNER_LEAF} transform="rotate(50) scale(0.6)" />
    </G>
  ))

type Props = { type: SocialProofType; theme?: SocialProofTheme; scale?: number }

/** Five stars in a wreath. */
export function OnboardingV4SocialProof({ type, theme = 'silver', scale = 1 }: Props) {
  const color = theme === 'black' ? ColorPrimitive.Gray2000 : ColorPrimitive.Gray900
  return (
    <View aria-hidden style={styles.container}>
      <Svg {...getSocialProofSize(type, theme, scale)} viewBox="0 0 190 60" fill={color}>
        <Branch />
        <G transform="translate(190 0) scale(-1 1)">
          <Branch />
        </G>
        <Path d={MARKS[type]} fillRule="evenodd" transform="translate(95 17)" />
        {[-2, -1, 0, 1, 2].map(place => (
          <Path
            key={place}
            d={STAR}
            transform={`translate(${95 + place * 20} 45)`}
            fill={ColorPrimitive.Orange300}
          />
        ))}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({ container: { alignSelf: 'stretch', alignItems: 'center' } })
