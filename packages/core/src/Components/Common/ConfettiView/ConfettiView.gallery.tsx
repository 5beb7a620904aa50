import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { GalleryPage } from '@core/Gallery/types'
import { StaticConfettiView } from './StaticConfettiView'

export const page: GalleryPage = {
  title: 'Confetti',
  states: [
    {
      name: 'over the whole window',
      render: () => <Button title="Celebrate" size="small" onPress={() => StaticConfettiView.animate?.()} />,
    },
  ],
}
