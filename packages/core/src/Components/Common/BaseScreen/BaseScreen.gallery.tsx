import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import type { GalleryPage } from '@core/Gallery/types'
import { View } from 'react-native'
import { Cell } from '../Cell/Cell'
import { BaseScreen, type BaseScreenProps } from './BaseScreen'

const ROWS = Array.from({ length: 12 }, (_, index) => `Row ${index + 1}`)

function Example(props: BaseScreenProps) {
  return (
    <View style={{ height: 300 }}>
      <BaseScreen {...props}>
        <ScrollView contentPaddingMode="all" withNavigationBarSeparator>
          {ROWS.map(title => (
            <View key={title}>
              <Cell title={title} size="small" />
              <CellSeparator />
            </View>
          ))}
        </ScrollView>
      </BaseScreen>
    </View>
  )
}

export const page: GalleryPage = {
  title: 'Base screen',
  states: [
    { name: 'a line under the bar once it scrolls', render: () => <Example /> },
    { name: 'gray', render: () => <Example background="gray" /> },
    {
      name: 'in a bordered column on tablets',
      render: () => <Example withTabletWrapper tabletWrapperProps={{ isBordered: true }} />,
    },
  ],
}
