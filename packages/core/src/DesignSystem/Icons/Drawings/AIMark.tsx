import { useId } from 'react'
import Svg, { LinearGradient, Path, Stop } from 'react-native-svg'
import { useTheme } from '../../Themes/useTheme'
import type { DrawingProps } from '../makeIcon'

const SPARKLES = [
  'M10 4.6c.3-1.1 1.7-1.1 2 0l1.1 4a2.2 2.2 0 0 0 1.6 1.5l3.9 1.1c1.1.3 1.1 1.8 0 2.1l-3.9 1.1a2.2 2.2 0 0 0-1.6 1.5l-1.1 4c-.3 1.1-1.7 1.1-2 0l-1.1-4a2.2 2.2 0 0 0-1.6-1.5l-3.9-1.1c-1.1-.3-1.1-1.8 0-2.1l3.9-1.1a2.2 2.2 0 0 0 1.6-1.5z',
  'M19 2.2c.1-.4.7-.4.8 0l.5 1.6c.1.2.2.3.4.4l1.4.4c.4.1.4.7 0 .8l-1.4.5c-.2 0-.3.2-.4.4l-.5 1.5c-.1.4-.7.4-.8 0l-.5-1.5a.6.6 0 0 0-.4-.4l-1.5-.5c-.4-.1-.4-.7 0-.8l1.5-.4c.2-.1.3-.2.4-.4z',
].join('')

/** The icon of AI features. */
export function AIMark({ width = 24, height = 24, color }: DrawingProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Path d={SPARKLES} fill={color} />
    </Svg>
  )
}

/** The same icon in the colours of the AI gradient. */
export function ColoredAIMark({ width = 24, height = 24 }: DrawingProps) {
  const { gradient } = useTheme().colors
  // Each icon needs its own gradient id, since ids are global on a web page.
  const id = `ai-mark-${useId().replace(/\W/g, '')}`

  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <LinearGradient id={id} x1={3} y1={3} x2={21} y2={21} gradientUnits="userSpaceOnUse">
        {gradient.ai.map((color, index) => (
          <Stop key={color} offset={index / (gradient.ai.length - 1)} stopColor={color} />
        ))}
      </LinearGradient>
      <Path d={SPARKLES} fill={`url(#${id})`} />
    </Svg>
  )
}
