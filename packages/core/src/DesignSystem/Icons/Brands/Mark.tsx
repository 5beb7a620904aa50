import type { ColorValue } from 'react-native'
import type { DrawingProps } from '../makeIcon'

/** `fill` colours the plate behind the mark, `color` the mark itself. */
export type MarkProps = DrawingProps & { fill?: ColorValue }
