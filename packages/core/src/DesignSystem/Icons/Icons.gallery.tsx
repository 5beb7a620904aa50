import type { GalleryPage } from '@core/Gallery/types'
import type { ComponentType } from 'react'
import { View } from 'react-native'
import { Text } from '../Text/Text'
import { useTheme } from '../Themes/useTheme'
import * as Brands from './Brands/Brands'
import { GoogleIcon } from './Brands/GoogleIcon'
import * as ControlGlyphs from './ControlGlyphs'
import { OkayIcon, PrayIcon } from './Emoji'
import * as Glyphs from './Glyphs'
import * as Illustrations from './Illustrations/AlgorithmIllustrations'
import { MobileAppIcon } from './MobileAppIcon'
import type { IconProps } from './makeIcon'

function IconTable({
  icons,
  width = 104,
}: {
  icons: Record<string, ComponentType<IconProps>>
  width?: number
}) {
  const { system, text } = useTheme().colors
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.entries(icons).map(([name, Icon]) => (
        <View
          key={name}
          style={{
            width,
            padding: 12,
            gap: 8,
            alignItems: 'center',
            borderRadius: 12,
            backgroundColor: system.surface,
          }}
        >
          <Icon />
          <Text style={{ fontSize: 10, textAlign: 'center', color: text.secondary }}>
            {name.replace(/Icon$/, '')}
          </Text>
        </View>
      ))}
    </View>
  )
}

const { ArrowIcon } = ControlGlyphs
const { FolderIcon, LockIcon, StreakIcon } = Glyphs

export const page: GalleryPage = {
  title: 'Icons',
  states: [
    { name: 'Glyphs', render: () => <IconTable icons={{ ...ControlGlyphs, ...Glyphs }} /> },
    {
      name: 'Algorithms',
      render: () => <IconTable icons={Illustrations} width={160} />,
    },
    { name: 'Brands', render: () => <IconTable icons={{ GoogleIcon, MobileAppIcon, ...Brands }} /> },
    { name: 'Emoji', render: () => <IconTable icons={{ OkayIcon, PrayIcon }} /> },
    {
      name: 'Directions, folder colours, container, sizes',
      render: () => (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' }}>
          {(['left', 'up', 'right', 'down'] as const).map(direction => (
            <ArrowIcon key={direction} direction={direction} />
          ))}
          {['blue', 'violet', 'orange', 'red', 'green', undefined].map(color => (
            <FolderIcon key={color ?? 'none'} folderColor={color} />
          ))}
          <LockIcon size={16} containerType="secondary" colorToken="text.onColor" />
          {[16, 20, 24, 32, 64].map(size => (
            <StreakIcon key={size} size={size} colorToken="colors.orange" />
          ))}
        </View>
      ),
    },
  ],
}
