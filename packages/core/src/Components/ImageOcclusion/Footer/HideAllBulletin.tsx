import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { HideAllSwitchCell } from './HideAllSwitchCell'

type Props = {
  isVisible: boolean
  onClose: () => void
  isHideAllEnabled: boolean
  onHideAllChange: (isEnabled: boolean) => void
}

/** Contains the switch on phones and in narrow windows, where the footer has no room for it. */
export function HideAllBulletin({ isVisible, onClose, ...props }: Props) {
  return (
    <Bulletin
      accessibilityLabel={CoreI18n.t('ImageOcclusionBuilder_HideAllGuessOne')}
      isHeaderHidden
      shouldForceEnableContentTopPadding
      isVisible={isVisible}
      onClose={onClose}
    >
      <HideAllSwitchCell {...props} />
    </Bulletin>
  )
}
