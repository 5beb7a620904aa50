import type { ReactNode } from 'react'
import Svg from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'

/** The canvas of the icons that the app draws itself, with the grid and line width of the icon library. */
export function LineArt({
  width = 24,
  height = 24,
  color,
  children,
}: DrawingProps & { children: ReactNode }) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </Svg>
  )
}
