import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useCallback } from 'react'
import { useContactSupportComposerBase } from './useContactSupportComposerBase'

/** Opens an e-mail to support. If that fails, an alert shows the address. */
export function useContactSupportComposer() {
  const { openContactSupportBase } = useContactSupportComposerBase()

  const openContactSupport = useCallback(
    () => openContactSupportBase().catch(Alert.showError),
    [openContactSupportBase],
  )
  return { openContactSupport }
}
