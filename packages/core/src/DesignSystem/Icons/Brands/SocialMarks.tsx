import { useId } from 'react'
import Svg, { Circle, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'

export function FacebookMark({ width, height }: DrawingProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill="#1877F2" />
      <Path
        fill="#FFFFFF"
        d="M13.9 23.8v-8.3h2.8l.5-3.5h-3.3V9.8c0-1 .5-1.9 2-1.9h1.5V4.9s-1.4-.2-2.7-.2c-2.7 0-4.5 1.7-4.5 4.7V12H7.1v3.5h3.1v8.3a12 12 0 0 0 3.7 0z"
      />
    </Svg>
  )
}

export function InstagramMark({ width, height }: DrawingProps) {
  const id = `instagram-${useId().replace(/\W/g, '')}`
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <LinearGradient id={id} x1={3} y1={24} x2={21} y2={0} gradientUnits="userSpaceOnUse">
        <Stop offset={0} stopColor="#FEC053" />
        <Stop offset={0.35} stopColor="#F2203E" />
        <Stop offset={0.7} stopColor="#B729A8" />
        <Stop offset={1} stopColor="#5342D6" />
      </LinearGradient>
      <Circle cx={12} cy={12} r={12} fill={`url(#${id})`} />
      <Rect x={6} y={6} width={12} height={12} rx={3.6} fill="none" stroke="#FFFFFF" strokeWidth={1.5} />
      <Circle cx={12} cy={12} r={2.8} fill="none" stroke="#FFFFFF" strokeWidth={1.5} />
      <Circle cx={15.5} cy={8.5} r={0.85} fill="#FFFFFF" />
    </Svg>
  )
}

export function RedditMark({ width, height }: DrawingProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill="#FF4500" />
      <Path d="m12.2 8.6.9-3.6 3 .7" fill="none" stroke="#FFFFFF" strokeWidth={0.9} strokeLinecap="round" />
      <Circle cx={16.6} cy={5.8} r={1.3} fill="#FFFFFF" />
      <Circle cx={5.9} cy={11.9} r={1.7} fill="#FFFFFF" />
      <Circle cx={18.1} cy={11.9} r={1.7} fill="#FFFFFF" />
      <Path fill="#FFFFFF" d="M18.6 13.7c0 2.8-3 5-6.6 5s-6.6-2.2-6.6-5 3-5.1 6.6-5.1 6.6 2.3 6.6 5.1z" />
      <Circle cx={9.5} cy={12.8} r={1.2} fill="#FF4500" />
      <Circle cx={14.5} cy={12.8} r={1.2} fill="#FF4500" />
      <Path
        d="M9.6 15.8c1.3 1 3.5 1 4.8 0"
        fill="none"
        stroke="#FF4500"
        strokeWidth={0.9}
        strokeLinecap="round"
      />
    </Svg>
  )
}

const NOTE =
  'M12.9 5.2h2.1c.2 1.7 1.3 2.9 3 3.1v2.1c-1.1 0-2.1-.3-3-.9v4.8a4.3 4.3 0 1 1-3.7-4.3v2.2a2.1 2.1 0 1 0 1.6 2z'

export function TikTokMark({ width, height }: DrawingProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill="#010101" />
      <Path d={NOTE} fill="#25F4EE" transform="translate(-0.5 -0.4)" />
      <Path d={NOTE} fill="#FE2C55" transform="translate(0.5 0.4)" />
      <Path d={NOTE} fill="#FFFFFF" />
    </Svg>
  )
}

export function YoutubeMark({ width, height }: DrawingProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={12} fill="#FF0000" />
      <Path
        fill="#FFFFFF"
        d="M18.3 9a1.7 1.7 0 0 0-1.2-1.2C16 7.5 12 7.5 12 7.5s-4 0-5.1.3A1.7 1.7 0 0 0 5.7 9a18 18 0 0 0 0 6c.2.6.6 1 1.2 1.2 1.1.3 5.1.3 5.1.3s4 0 5.1-.3c.6-.2 1-.6 1.2-1.2a18 18 0 0 0 0-6z"
      />
      <Path fill="#FF0000" d="m10.6 14.1 3.6-2.1-3.6-2.1z" />
    </Svg>
  )
}
