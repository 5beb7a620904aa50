import type { GalleryPage } from '@core/Gallery/types'
import Svg, {
  Circle,
  ClipPath,
  Defs,
  G,
  Image,
  Mask,
  Path,
  Pattern,
  RadialGradient,
  Rect,
  Stop,
  Text,
  TextPath,
  TSpan,
  Use,
} from 'react-native-svg'
import { useTheme } from '../Themes/useTheme'

const PHOTO = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"><path fill="skyblue" d="M0 0h4v3H0z"/><circle cx="3" cy="1" r=".5" fill="gold"/><path fill="seagreen" d="M0 3l1.5-2L3 3z"/></svg>',
)}`

/** A mask with a hole, as in image occlusion, and one in the shape of a star. */
function Masks() {
  const { colors } = useTheme()
  return (
    <Svg width={320} height={120} viewBox="0 0 320 120">
      <Defs>
        <Mask id="hole" maskUnits="userSpaceOnUse" x={0} y={0} width={160} height={120}>
          <Rect width={160} height={120} fill="white" />
          <Circle cx={120} cy={40} r={28} fill="black" />
        </Mask>
        <ClipPath id="star">
          <Path d="M240 4l16 38 41 3-31 27 10 40-36-22-36 22 10-40-31-27 41-3z" />
        </ClipPath>
      </Defs>
      <Image href={PHOTO} width={160} height={120} />
      <Rect width={160} height={120} fill={colors.system.primary} opacity={0.8} mask="url(#hole)" />
      <Image href={{ uri: PHOTO }} x={160} width={160} height={120} clipPath="url(#star)" />
    </Svg>
  )
}

function Fills() {
  const { colors } = useTheme()
  return (
    <Svg width={320} height={120} viewBox="0 0 320 120">
      <Defs>
        <RadialGradient id="glow" cx="50%" cy="50%" r="50%">
          <Stop offset="0" stopColor="gold" />
          <Stop offset="1" stopColor="gold" stopOpacity={0} />
        </RadialGradient>
        <Pattern id="dots" width={16} height={16} patternUnits="userSpaceOnUse">
          <Circle cx={8} cy={8} r={4} fill={colors.system.primary} />
        </Pattern>
        <G id="leaf">
          <Path d="M0 0C10 -20 30 -20 40 0C30 20 10 20 0 0z" fill="seagreen" />
        </G>
      </Defs>
      <Circle cx={50} cy={60} r={50} fill="url(#glow)" />
      <Rect x={110} y={10} width={90} height={100} rx={12} fill="url(#dots)" />
      {[0, 60, 120, 180, 240, 300].map(rotation => (
        <G key={rotation} transform={[{ translateX: 260 }, { translateY: 60 }]}>
          <Use href="#leaf" rotation={rotation} />
        </G>
      ))}
    </Svg>
  )
}

function Texts() {
  const { colors } = useTheme()
  return (
    <Svg width={320} height={120} viewBox="0 0 320 120">
      <Defs>
        <Path id="arc" d="M20 110C80 60 240 60 300 110" />
      </Defs>
      <Text x={160} y={40} fontSize={28} fontWeight="600" textAnchor="middle" fill={colors.text.primary}>
        365
        <TSpan fill={colors.system.primary} dx={6}>
          days
        </TSpan>
      </Text>
      <Text fontSize={16} fill={colors.text.secondary}>
        <TextPath href="#arc">A year of cards, day after day after day</TextPath>
      </Text>
    </Svg>
  )
}

export const page: GalleryPage = {
  title: 'Vectors',
  states: [
    { name: 'masks over pictures', render: () => <Masks /> },
    { name: 'fills, patterns and copies', render: () => <Fills /> },
    { name: 'texts', render: () => <Texts /> },
  ],
}
