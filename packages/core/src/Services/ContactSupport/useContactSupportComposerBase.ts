import { Config } from '@core/Config/Config'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useCallback } from 'react'
import { useSupportMail } from './useSupportMail'

/** Opens an e-mail to support, with the known facts about the user's device at its end. */
export function useContactSupportComposerBase() {
  const openSupportMail = useSupportMail()
  const openContactSupportBase = useCallback(
    () =>
      openSupportMail({
        subject: `${Config.appName} Support Request`,
        createBody: diagnostics => CoreI18n.t('ContactUs_with_inquiry_id', diagnostics),
      }),
    [openSupportMail],
  )
  return { openContactSupportBase }
}
