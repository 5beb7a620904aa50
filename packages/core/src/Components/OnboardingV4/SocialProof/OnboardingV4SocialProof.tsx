import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { StyleSheet, View } from 'react-native'
import Svg, { G, Path } from 'react-native-svg'
import { getSocialProofSize, type SocialProofTheme, type SocialProofType } from './getSocialProofSize'

const LEAF = 'M0 0c7-3 13 0 15 6-7 2-13 0-15-6z'
/** Where each leaf of the left branch grows, and how far it is turned. */
const LEAVES = [
  { x: 30, y: 55, turn: 200 },
  { x: 20, y: 47, turn: 222 },
  { x: 14, y: 36, turn: 248 },
  { x: 13, y: 24, turn: 274 },
  { x: 17, y: 13, turn: 300 },
]
const STAR = 'M0-8.5l2.5 5.3 5.8.8-4.2 4 1 5.8L0 4.6l-5.1 2.8 1-5.8-4.2-4 5.8-.8z'
const MARKS: Record<SocialProofType, string> = {
  // A phone, a play sign and a speech bubble.
  apple: 'M-6-11h12a3 3 0 0 1 3 3v16a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-16a3 3 0 0 1 3-3z',
  android: 'M-6-9.5a2 2 0 0 1 3-1.7l13 8.5a2 2 0 0 1 0 3.4l-13 8.5a2 2 0 0 1-3-1.7z',
  rating: 'M-9-9h18a3 3 0 0 1 3 3v9a3 3 0 0 1-3 3h-8l-6 5v-5h-4a3 3 0 0 1-3-3v-9a3 3 0 0 1 3-3z',
}

const Branch = () =>
  LEAVES.map(({ x, y, turn }) => (
    <Path key={turn} d={LEAF} transform={`translate(${x} ${y}) rotate(${turn})`} />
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
        <Path d={MARKS[type]} transform="translate(95 17)" />
        {[-2, -1, 0, 1, 2].map(place => (
          <Path
            key={place}
            d={STAR}
            transform={`translate(${95 + place * 20} 44)`}
            fill={ColorPrimitive.Orange300}
          />
        ))}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({ container: { alignSelf: 'stretch', alignItems: 'center' } })
