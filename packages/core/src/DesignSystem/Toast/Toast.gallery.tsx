import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { GalleryPage } from '@core/Gallery/types'
import { View } from 'react-native'
import { Toast, type ToastData } from './Toast'

const EXAMPLES: Record<string, ToastData[]> = {
  plain: [{ title: 'Deck moved' }],
  'all types': [
    { title: 'Cards deleted', subtitle: 'They can be restored for 30 days', ctaTitle: 'Undo', timeout: 0 },
    { type: 'softUpdate', title: 'A new version is here', ctaTitle: 'Update', size: 'large', timeout: 0 },
    {
      type: 'whatsNew',
      title: 'What’s new',
      subtitle: 'Draw on your cards',
      icon: '🎨',
      size: 'large',
      closeButtonPosition: 'top',
      ctaTitle: 'Show me',
      timeout: 0,
    },
    {
      type: 'textSecondary',
      title: 'A long notice that has to go on in a second line',
      icon: null,
      timeout: 0,
    },
  ],
  'ten at once': Array.from({ length: 10 }, (_, index) => ({ title: `Import ${index + 1} is ready` })),
  'one for another': [{ id: 'same', title: `Saved at ${new Date().toLocaleTimeString()}` }],
}

export const page: GalleryPage = {
  title: 'Toast',
  states: Object.entries(EXAMPLES).map(([name, toasts]) => ({
    name,
    render: () => (
      <View style={{ flexDirection: 'row' }}>
        <Button
          title={`Show ${name}`}
          size="small"
          onPress={() => {
            for (const toast of toasts) Toast.show?.(toast)
          }}
        />
      </View>
    ),
  })),
}
