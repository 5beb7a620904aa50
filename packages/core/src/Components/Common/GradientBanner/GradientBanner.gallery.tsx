import { Text } from '@core/DesignSystem/Text/Text'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { GalleryPage } from '@core/Gallery/types'
import { GradientBanner } from './GradientBanner'

function Example({ type }: { type: 'default' | 'ai' }) {
  const { text } = useTheme().colors
  return (
    <GradientBanner type={type} style={{ padding: 24 }}>
      <Text style={{ color: text.primary }}>Publish your deck</Text>
    </GradientBanner>
  )
}

export const page: GalleryPage = {
  title: 'Gradient banner',
  states: [
    { name: 'default', render: () => <Example type="default" /> },
    { name: 'ai', render: () => <Example type="ai" /> },
  ],
}
