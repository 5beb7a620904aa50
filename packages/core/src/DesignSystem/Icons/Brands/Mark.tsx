import type { ColorValue } from 'react-native'
import type { DrawingProps } from '../makeIcon'

/** A brand mark that stands on a plate: `fill` colours the plate, `color` the mark. */
export type MarkProps = DrawingProps & { fill?: ColorValue }
