import type { GalleryPage } from '@core/Gallery/types'
import { View } from 'react-native'
import { ShortcutType } from '../KeyboardShortcuts/ShortcutType'
import { Text } from '../Text/Text'
import { ShortcutTooltip } from './ShortcutTooltip'

const TYPES = [ShortcutType.Bold, ShortcutType.Cloze, ShortcutType.IOZoom, ShortcutType.Close]

export const page: GalleryPage = {
  title: 'Shortcut hint',
  states: [...TYPES, ShortcutType.ImageOcclusion].map(type => ({
    name: type,
    render: () => (
      <View style={{ alignItems: 'center', paddingTop: 44 }}>
        <ShortcutTooltip shortcutType={type} isVisible placement="top">
          <Text>{type}</Text>
        </ShortcutTooltip>
      </View>
    ),
  })),
}
