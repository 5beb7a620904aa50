import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { View } from 'react-native'
import { ExplanationTooltip } from './ExplanationTooltip'
import { ExplanationTooltipText } from './ExplanationTooltipText'

const EXPLANATION =
  'Days on which you studied at least one card. A freeze keeps your streak for a day that you miss.'

function Example() {
  const [isVisible, setIsVisible] = useState(false)
  return (
    <ExplanationTooltip
      title="Active days"
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      content={<ExplanationTooltipText>{EXPLANATION}</ExplanationTooltipText>}
    >
      <TouchableIcon accessibilityLabel="info" icon={InfoIcon} onPress={() => setIsVisible(true)} />
    </ExplanationTooltip>
  )
}

export const page: GalleryPage = {
  title: 'Explanation tooltip',
  states: [
    {
      name: 'at both edges and in the middle',
      render: () => (
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <Example />
          <Example />
          <Example />
        </View>
      ),
    },
    {
      name: 'further down',
      render: () => (
        <View style={{ flexDirection: 'row', justifyContent: 'space-between', marginTop: 240 }}>
          <Example />
          <Example />
          <Example />
        </View>
      ),
    },
  ],
}
