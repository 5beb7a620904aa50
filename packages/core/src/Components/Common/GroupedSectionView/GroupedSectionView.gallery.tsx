import { Text } from '@core/DesignSystem/Text/Text'
import type { GalleryPage } from '@core/Gallery/types'
import { GroupedSectionView } from './GroupedSectionView'

export const page: GalleryPage = {
  title: 'Grouped section',
  states: (['surface', 'surface2', 'highlight'] as const).map(backgroundType => ({
    name: backgroundType,
    render: () => (
      <GroupedSectionView title="Study" backgroundType={backgroundType} style={{ paddingHorizontal: 16 }}>
        <Text>New cards a day</Text>
      </GroupedSectionView>
    ),
  })),
}
