import { useFonts } from '@core/DesignSystem/Themes/useFonts'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { ReactNode } from 'react'
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Text } from 'react-native-svg'

const SPEAKER = 'M-7-3h4l5-5V8l-5-5h-4ZM6-4.5a6 6 0 0 1 0 9M9.5-8a11 11 0 0 1 0 16'

/** The tools beside the speech tool, by their distance from it. */
const TOOLS: [number, string][] = [
  [-80, 'M-8-5h1M-3-5H8M-8 0h1M-3 0H8M-8 5h1M-3 5H8'],
  [-42, 'M-5-7v14M-5-7h6a3.5 3.5 0 0 1 0 7h-6h7a3.5 3.5 0 0 1 0 7h-7'],
  [42, 'M3-7l-6 14M0-7h6M-6 7h6'],
  [80, 'M-6-7v7a6 6 0 0 0 12 0v-7M-7 10h14'],
]

/** Italian, since the app has no Italian texts: the word is foreign in each of its languages. */
const EXAMPLE_WORD = 'buongiorno'

/** An animation: text is selected, the speech tool is tapped, and the text gets its mark. */
export function TTSTutorialSvg() {
  const { system, text, elements } = useTheme().colors
  const { fontFamily } = useFonts().paragraph.medium
  const example = CoreI18n.t('TextToSpeech_Tutorial_example')
  const drawText = (x: number, y: number, end: 'start' | 'end', content: ReactNode) => (
    <Text x={x} y={y} textAnchor={end} fill={text.primary} fontFamily={fontFamily} fontSize={15}>
      {content}
    </Text>
  )
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 343 212"
      preserveAspectRatio="xMinYMin slice"
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <Defs>
        <LinearGradient id="speech_tools_fade" gradientUnits="userSpaceOnUse" x1={75} y1={0} x2={270} y2={0}>
          <Stop offset={0} stopColor={system.backgroundPrimaryLight} />
          <Stop offset={0.2} stopColor={system.backgroundPrimaryLight} stopOpacity={0} />
          <Stop offset={0.8} stopColor={system.backgroundPrimaryLight} stopOpacity={0} />
          <Stop offset={1} stopColor={system.backgroundPrimaryLight} />
        </LinearGradient>
      </Defs>
      <Rect width={343} height={212} rx={16} fill={system.backgroundPrimaryLight} />

      <Rect x={217} y={27} width={93} height={25} fill="#007AFF" opacity={0.2} />
      <Path d="M217 27v25M310 27v25" stroke={system.primary} strokeWidth={2} />
      <Circle cx={217} cy={23} r={5} fill={system.primary} />
      <Circle cx={310} cy={56} r={5} fill={system.primary} />
      {drawText(212, 44, 'end', example)}
      {drawText(220, 44, 'start', EXAMPLE_WORD)}

      <Path d="M206 195v-22a4 4 0 0 1 4-4h113a4 4 0 0 1 4 4v22Z" fill={elements.clozeBg} />
      <Path d="M204 195h123" stroke={system.primary} />
      <Path d="M204 196v-23a4 4 0 0 1 4-4h20v27Z" fill={system.primary} />
      <Path
        d={SPEAKER}
        transform="translate(215 182.5) scale(0.65)"
        stroke={system.onPrimary}
        strokeWidth={2.5}
      />
      {drawText(199, 188, 'end', example)}
      {drawText(233, 188, 'start', EXAMPLE_WORD)}

      <Rect x={75} y={88} width={195} height={48} fill={system.surface} />
      <G stroke={system.onSurfaceSecondary} strokeWidth={2}>
        {TOOLS.map(([distance, drawing]) => (
          <Path key={distance} d={drawing} transform={`translate(${172 + distance} 112)`} />
        ))}
      </G>
      <Rect x={154} y={94} width={36} height={36} rx={10} fill={system.primary} />
      <Path d={SPEAKER} transform="translate(169 112)" stroke={system.onPrimary} strokeWidth={2} />
      <Rect x={75} y={88} width={195} height={48} fill="url(#speech_tools_fade)" />

      <Path d="M261 56c4 22-20 42-60 42m8-7-9 7 9 7" stroke={system.primary} strokeWidth={2} />
    </Svg>
  )
}
