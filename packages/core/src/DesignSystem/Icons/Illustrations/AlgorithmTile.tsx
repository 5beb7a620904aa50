import type { ReactNode } from 'react'
import Svg, { Rect } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'

type Props = DrawingProps & { background: string; children: ReactNode }

/** The shared tile of all algorithm illustrations. They stay legible at icon size. */
export function AlgorithmTile({ width = 48, height = 48, background, children }: Props) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 24 24"
      fill="none"
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <Rect width={24} height={24} rx={7} fill={background} />
      {children}
    </Svg>
  )
}
