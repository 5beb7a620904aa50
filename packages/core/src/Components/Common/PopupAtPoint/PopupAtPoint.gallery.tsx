import { Text } from '@core/DesignSystem/Text/Text'
import type { GalleryPage } from '@core/Gallery/types'
import { useRef } from 'react'
import { Pressable } from 'react-native'
import { PopupAtPoint, type PopupAtPointHandle } from './PopupAtPoint'

const ITEMS = [
  { accessibilityLabel: 'deck', title: 'Create deck' },
  { accessibilityLabel: 'folder', title: 'Create folder' },
]

function Example() {
  const popupRef = useRef<PopupAtPointHandle>(null)
  return (
    <Pressable
      style={{
        height: 300,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1,
        borderStyle: 'dashed',
      }}
      onPress={({ nativeEvent }) =>
        popupRef.current?.showAtPoint({ top: nativeEvent.pageY, left: nativeEvent.pageX })
      }
    >
      <Text>Press anywhere</Text>
      <PopupAtPoint ref={popupRef} items={ITEMS} />
    </Pressable>
  )
}

export const page: GalleryPage = {
  title: 'Popup at a point',
  states: [{ name: 'where it is pressed', render: () => <Example /> }],
}
