import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { HelpIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AlgorithmType } from '@core/Models/DeckEnums'
import { useRef } from 'react'
import { StatusesExplainerBulletin } from './StatusesExplainerBulletin'

export function StatusesExplainButton({ algorithmType }: { algorithmType: AlgorithmType }) {
  const sheetRef = useRef<PresentableHandle<undefined>>(null)
  return (
    <>
      <TouchableIcon
        accessibilityLabel="tooltip_why_not_now"
        spokenName={CoreI18n.t('DeckInfo_General_StatusesExplainer_title')}
        icon={<HelpIcon size={16} colorToken="system.onSurfaceSecondary" />}
        hitSlop={10}
        onPress={() => sheetRef.current?.show()}
      />
      <StatusesExplainerBulletin ref={sheetRef} algorithmType={algorithmType} />
    </>
  )
}
