import { memo, useImperativeHandle, useRef, useState } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { SnapshotView } from '../SnapshotView'
import type { SnapshotViewHandle } from '../SnapshotView/types'
import { Drawing, getStrokePath, type Stroke } from './Drawing'
import { type DrawingSurface as Contract, type DrawingSurfaceProps, PAPER } from './types'

/** Memoised: only the current stroke changes, and its points are added in place. */
const StrokePath = memo(function StrokePath({ stroke }: { stroke: Stroke; pointsCount: number }) {
  const { brush, points } = stroke
  return (
    <Path
      d={getStrokePath(points)}
      fill="none"
      stroke={brush.color}
      strokeOpacity={brush.opacity}
      strokeWidth={brush.width}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  )
})

function VectorSurface({ ref, brush, onHistoryChange, style }: DrawingSurfaceProps) {
  const [drawing] = useState(() => new Drawing())
  const [, setVersion] = useState(0)
  const current = useRef<Stroke>(undefined)
  const finger = useRef<string>(undefined)
  const snapshot = useRef<SnapshotViewHandle>(null)
  const show = () => setVersion(version => version + 1)

  const change = (step: () => void) => {
    step()
    show()
    onHistoryChange(drawing.history)
  }

  useImperativeHandle(ref, () => ({
    undo: () => change(() => drawing.undo()),
    redo: () => change(() => drawing.redo()),
    async takePicture() {
      const picture = await snapshot.current?.takeSnapshot()
      if (!picture?.base64) throw new Error('The drawing has no picture')
      return picture.base64
    },
  }))

  const getPoint = ({ nativeEvent: { locationX: x, locationY: y } }: GestureResponderEvent) => ({ x, y })
  const finish = () => {
    const stroke = current.current
    current.current = undefined
    if (stroke) change(() => drawing.add(stroke))
  }

  const strokes = current.current ? [...drawing.strokes, current.current] : drawing.strokes
  return (
    <SnapshotView ref={snapshot} style={[{ flex: 1, backgroundColor: PAPER }, style]}>
      <View
        testID="drawing_surface"
        style={{ flex: 1 }}
        onStartShouldSetResponder={() => true}
        // Keeps the sheet from taking a stroke for a swipe.
        onResponderTerminationRequest={() => false}
        onResponderGrant={event => {
          finger.current = event.nativeEvent.identifier
          current.current = { brush, points: [getPoint(event)] }
          show()
        }}
        onResponderMove={event => {
          // A second finger would draw lines from one to the other.
          if (event.nativeEvent.identifier !== finger.current) return
          current.current?.points.push(getPoint(event))
          show()
        }}
        onResponderRelease={finish}
        // Android takes the palm's touch back when the pen comes near.
        onResponderTerminate={() => {
          current.current = undefined
          show()
        }}
      >
        <Svg width="100%" height="100%" pointerEvents="none">
          {strokes.map((stroke, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a stroke is known by its place in the drawing
            <StrokePath key={index} stroke={stroke} pointsCount={stroke.points.length} />
          ))}
        </Svg>
      </View>
    </SnapshotView>
  )
}

export const HAS_OWN_TOOLS: boolean = false

export const DrawingSurface = VectorSurface satisfies Contract
