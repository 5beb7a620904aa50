import { G, Path } from 'react-native-svg'
import type { DrawingProps } from '../makeIcon'
import { LineArt } from './LineArt'

export function HandDown(props: DrawingProps) {
  return (
    <LineArt {...props}>
      <G transform="rotate(180 12 12)">
        <Path d="M22 14a8 8 0 0 1-8 8M18 11v-1a2 2 0 0 0-2-2 2 2 0 0 0-2 2M14 10V9a2 2 0 0 0-2-2 2 2 0 0 0-2 2v1M10 9.5V4a2 2 0 0 0-2-2 2 2 0 0 0-2 2v10" />
        <Path d="M18 11a2 2 0 1 1 4 0v3a8 8 0 0 1-8 8h-2c-2.8 0-4.5-.86-5.99-2.34l-3.6-3.6a2 2 0 0 1 2.83-2.82L7 15" />
      </G>
    </LineArt>
  )
}
