import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, Ellipse, Path, RadialGradient, Rect, Stop } from 'react-native-svg'

export const CREAM = '#FFF9E6'
export const INK = '#2E2E2E'
export const LILAC = '#BFCDFE'
export const NIGHT = '#161122'
export const DISC_YELLOW = '#FFD04D'

/** Extends a little beyond its page, so that no edge is visible. */
const Scenery = ({ children, preserve = 'none' }: { children: ReactNode; preserve?: string }) => (
  <View style={StyleSheet.absoluteFill}>
    <Svg width="100%" height="100%" viewBox="0 0 390 844" preserveAspectRatio={preserve}>
      {children}
    </Svg>
  </View>
)

export const Story1Bg = () => (
  <Scenery>
    <Ellipse cx={40} cy={80} rx={170} ry={130} fill="#FFEBB0" />
    <Ellipse cx={380} cy={760} rx={190} ry={160} fill="#FFE3CF" />
    <Path
      d="M300 60q40 50 10 110t40 110"
      fill="none"
      stroke="#FFD36B"
      strokeWidth={6}
      strokeLinecap="round"
    />
    <Path d="M50 560q30 60-5 110t30 100" fill="none" stroke="#FF9F6B" strokeWidth={6} strokeLinecap="round" />
  </Scenery>
)

export const YellowCircle = ({ size }: { size: number }) => (
  <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: DISC_YELLOW }} />
)

export const OrangeRadialGradient = () => (
  <Scenery>
    <Defs>
      <RadialGradient id="glow" cx="50%" cy="50%" r="65%">
        <Stop offset="0" stopColor="#FFD9A8" />
        <Stop offset="1" stopColor="#FF9A55" />
      </RadialGradient>
    </Defs>
    <Rect width={390} height={844} fill="url(#glow)" />
  </Scenery>
)

export const Story3MainBg = () => (
  <Scenery>
    <Rect width={390} height={844} fill="#FFF1DE" />
    <Ellipse cx={195} cy={900} rx={320} ry={260} fill="#FFD2B0" />
    <Ellipse cx={195} cy={960} rx={260} ry={210} fill="#FFB98A" />
  </Scenery>
)

export const Story3YellowBg = () => (
  <Scenery>
    <Rect width={390} height={844} fill="#FFE27A" />
    <Ellipse cx={20} cy={120} rx={150} ry={150} fill="#FFEFB0" />
    <Ellipse cx={390} cy={720} rx={180} ry={180} fill="#FFD04D" />
  </Scenery>
)

export const Story4Bg = () => (
  <Scenery>
    <Rect width={390} height={844} fill={CREAM} />
    <Ellipse cx={350} cy={90} rx={150} ry={110} fill="#FFE3E0" />
    <Ellipse cx={30} cy={780} rx={180} ry={140} fill="#E4EAFF" />
  </Scenery>
)

const STARS = Array.from({ length: 60 }, (_, index) => ({
  x: (index * 83) % 390,
  y: (index * 197) % 844,
  size: 0.8 + ((index * 7) % 5) / 3,
}))

export const Space = () => (
  <Scenery preserve="xMidYMid slice">
    {STARS.map(({ x, y, size }) => (
      <Circle key={`${x} ${y}`} cx={x} cy={y} r={size} fill="#FFFFFF" opacity={0.25 + size / 5} />
    ))}
    <Ellipse cx={330} cy={110} rx={120} ry={70} fill="#5A3FA0" opacity={0.25} />
    <Ellipse cx={40} cy={720} rx={150} ry={90} fill="#3B4FB0" opacity={0.25} />
  </Scenery>
)

export const Moon = () => (
  <Svg width="100%" height="100%" viewBox="0 0 100 100">
    <Circle cx={50} cy={50} r={50} fill="#FFFFFF" />
    <Circle cx={34} cy={30} r={9} fill="#E6EAFB" />
    <Circle cx={64} cy={24} r={5} fill="#E6EAFB" />
    <Circle cx={58} cy={56} r={12} fill="#EDF0FD" />
    <Circle cx={28} cy={66} r={6} fill="#E6EAFB" />
    <Circle cx={76} cy={74} r={7} fill="#EDF0FD" />
  </Svg>
)

export const Star = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 28 28">
    <Path d="M14 0c1 9 5 13 14 14-9 1-13 5-14 14-1-9-5-13-14-14 9-1 13-5 14-14z" fill="#FFFFFF" />
  </Svg>
)

export const Heart = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d="M12 21C5 15.5 2 12 2 8a5 5 0 0 1 10-1.5A5 5 0 0 1 22 8c0 4-3 7.500-10 13z" fill={color} />
  </Svg>
)

export const Fire = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 200 240">
    <Path
      d="M100 10c8 34 34 50 52 76 16 23 24 45 24 68a76 76 0 0 1-152 0c0-30 14-50 30-66 2 20 12 32 24 32 16 0 22-14 18-34-6-28-6-52 4-76z"
      fill="#FF6E42"
    />
    <Path
      d="M100 222c-26 0-42-18-42-40 0-26 24-40 34-66 22 18 50 40 50 68 0 22-16 38-42 38z"
      fill="#FFD36B"
    />
  </Svg>
)
