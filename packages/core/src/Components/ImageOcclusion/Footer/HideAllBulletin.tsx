import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { HideAllSwitchCell } from './HideAllSwitchCell'

type Props = {
  isVisible: boolean
  onClose: () => void
  isHideAllEnabled: boolean
  onHideAllChange: (isEnabled: boolean) => void
}

/** On phones and in narrow windows the footer has no room for the switch. */
export function HideAllBulletin({ isVisible, onClose, ...props }: Props) {
  return (
    <Bulletin isHeaderHidden shouldForceEnableContentTopPadding isVisible={isVisible} onClose={onClose}>
      <HideAllSwitchCell {...props} />
    </Bulletin>
  )
}
