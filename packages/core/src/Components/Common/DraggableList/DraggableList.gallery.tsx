import { Cell } from '@core/Components/Common/Cell/Cell'
import type { GalleryPage } from '@core/Gallery/types'
import { moveArrayItem } from '@core/Utils/moveArrayItem'
import { useState } from 'react'
import { View } from 'react-native'
import { DraggableList } from './DraggableList'
import { DragHandle } from './DragHandle'

const getKey = (name: string) => name

function Example({ length }: { length: number }) {
  const [names, setNames] = useState(() => Array.from({ length }, (_, index) => `Row ${index + 1}`))
  return (
    <View style={{ height: 360 }}>
      <DraggableList
        items={names}
        keyExtractor={getKey}
        draggingEnabled
        onDragEnd={(name, place) => setNames(moveArrayItem(names, names.indexOf(name), names.indexOf(place)))}
        renderItem={({ item, onDragging, onMoveBy }) => (
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
            <DragHandle title={item} onDragging={onDragging} onMoveBy={onMoveBy} />
            <Cell title={item} />
          </View>
        )}
      />
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Draggable list',
  states: [
    { name: 'a few rows', render: () => <Example length={4} /> },
    { name: 'thousands of rows', render: () => <Example length={5000} /> },
  ],
}
