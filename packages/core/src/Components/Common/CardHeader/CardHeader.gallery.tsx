import { Text } from '@core/DesignSystem/Text/Text'
import type { GalleryPage } from '@core/Gallery/types'
import { BackButtonType, CardHeader } from './CardHeader'

const press = () => {}

export const page: GalleryPage = {
  title: 'Card header',
  states: [
    { name: 'progress', render: () => <CardHeader centerProgress={0.4} onBackPress={press} /> },
    {
      name: 'a cross and a count',
      render: () => (
        <CardHeader
          backButtonType={BackButtonType.Cross}
          centerProgress={0}
          rightView={<Text>12</Text>}
          onBackPress={press}
        />
      ),
    },
  ],
}
