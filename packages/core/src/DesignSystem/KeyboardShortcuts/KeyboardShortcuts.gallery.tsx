import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '../Buttons/Button/Button'
import { Modal } from '../Modal/Modal'
import { Text } from '../Text/Text'
import { TextInput } from '../TextInput/TextInput'
import { useTheme } from '../Themes/useTheme'
import { ShortcutType } from './ShortcutType'

function Counters({ name }: { name: string }) {
  const [counts, setCounts] = useState({ flip: 0, again: 0, save: 0 })
  const add = (key: keyof typeof counts) => () => setCounts(old => ({ ...old, [key]: old[key] + 1 }))
  return (
    <View style={{ gap: 8 }}>
      <Button
        size="small"
        title={`${name}: flip ${counts.flip}`}
        shortcutType={ShortcutType.Flip}
        onPress={add('flip')}
      />
      <Button
        size="small"
        title={`${name}: again ${counts.again}`}
        shortcutType={ShortcutType.SpacedRepetitionAgain}
        onPress={add('again')}
      />
      <Button
        size="small"
        title={`${name}: save ${counts.save}`}
        shortcutType={ShortcutType.Save}
        onPress={add('save')}
      />
      <TextInput placeholder="Only Save acts while you type here" />
    </View>
  )
}

function Screen() {
  const [isOpen, setIsOpen] = useState(false)
  const { system } = useTheme().colors
  const close = () => setIsOpen(false)
  return (
    <View style={{ gap: 8 }}>
      <Counters name="Screen" />
      <Button type="secondary" title="Open a sheet" onPress={() => setIsOpen(true)} />
      <Modal isVisible={isOpen} onBackButtonPress={close} onBackdropPress={close} style={{ padding: 24 }}>
        <View style={{ gap: 8, padding: 24, borderRadius: 24, backgroundColor: system.surface }}>
          <Text>Now only these take keys.</Text>
          <Counters name="Sheet" />
        </View>
      </Modal>
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Keyboard shortcuts',
  states: [{ name: 'Space flips, 1 grades, the command key with Enter saves', render: () => <Screen /> }],
}
