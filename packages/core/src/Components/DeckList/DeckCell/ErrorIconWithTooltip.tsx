import { ExplanationTooltip } from '@core/Components/Common/ExplanationTooltip/ExplanationTooltip'
import { ExplanationTooltipText } from '@core/Components/Common/ExplanationTooltip/ExplanationTooltipText'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { DeckError } from '@core/Store/Decks/Rules/calculateErrorForDeck'

const WEB_STYLE = { maxWidth: 360 }

export function ErrorIconWithTooltip({ title, label }: DeckError) {
  const [isVisible, show, hide] = useBoolean()
  return (
    <ExplanationTooltip
      isVisible={isVisible}
      onClose={hide}
      title={title}
      content={<ExplanationTooltipText>{label}</ExplanationTooltipText>}
      placement="bottom"
      webStyle={WEB_STYLE}
    >
      <TouchableIcon
        testID="deck_cell_error_icon"
        aria-label={title}
        icon={InfoIcon}
        colorToken="system.error"
        onPress={show}
      />
    </ExplanationTooltip>
  )
}
