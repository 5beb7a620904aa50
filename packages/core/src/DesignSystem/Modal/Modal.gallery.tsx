import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { Pressable, Text, View } from 'react-native'
import type { ModalAnimation } from './constants'
import { Modal } from './Modal'

function Example({ animation, depth = 1 }: { animation: ModalAnimation; depth?: number }) {
  const [isVisible, setIsVisible] = useState(false)
  const close = () => setIsVisible(false)

  return (
    <>
      <Pressable role="button" onPress={() => setIsVisible(true)}>
        <Text>{`Open ${animation} ${depth}`}</Text>
      </Pressable>
      <Modal
        isVisible={isVisible}
        animation={animation}
        onBackButtonPress={close}
        onBackdropPress={close}
        onSwipeComplete={close}
        accessibilityLabel={`${animation} ${depth}`}
      >
        <View style={{ backgroundColor: 'white', padding: 24, gap: 16, minHeight: 400 - depth * 60 }}>
          <Pressable role="button" onPress={close}>
            <Text>{`Close ${depth}`}</Text>
          </Pressable>
          {depth < 4 && <Example animation={animation} depth={depth + 1} />}
        </View>
      </Modal>
    </>
  )
}
export const page: GalleryPage = {
  title: 'Modal',
  states: [
    { name: 'slide', render: () => <Example animation="slide" /> },
    { name: 'fadeUp', render: () => <Example animation="fadeUp" /> },
    { name: 'fade', render: () => <Example animation="fade" /> },
  ],
}
