import { KeyboardSpacer } from '@core/DesignSystem/KeyboardSpacer/KeyboardSpacer'
import { PortalHost } from '@core/DesignSystem/Portal/PortalHost'
import { IS_IOS } from '@core/Platform/Flags'
import { RTE_TOOLBAR_PORTAL_HOST_NAME } from './constants'

/** Where a screen shows the toolbar of its focused field: at its lower edge, or on the keyboard. */
export const RichTextInputToolbarPortal = () => (
  <>
    <PortalHost name={RTE_TOOLBAR_PORTAL_HOST_NAME} />
    {IS_IOS && <KeyboardSpacer />}
  </>
)
