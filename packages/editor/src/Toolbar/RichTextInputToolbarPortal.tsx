import { KeyboardSpacer } from '@core/DesignSystem/KeyboardSpacer/KeyboardSpacer'
import { PortalHost } from '@core/DesignSystem/Portal/PortalHost'
import { IS_NATIVE } from '@core/Platform/Flags'
import { RTE_TOOLBAR_PORTAL_HOST_NAME } from './constants'

type Props = {
  /** The height between the toolbar and the window's lower edge, which the keyboard covers. */
  heightBelow: number
}

/** Where a screen shows the toolbar of its focused field: at its lower edge, or on the keyboard. */
export const RichTextInputToolbarPortal = ({ heightBelow }: Props) => (
  <>
    <PortalHost name={RTE_TOOLBAR_PORTAL_HOST_NAME} />
    {IS_NATIVE && <KeyboardSpacer topSpacing={-heightBelow} />}
  </>
)
