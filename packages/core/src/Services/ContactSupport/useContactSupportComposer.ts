import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useCallback } from 'react'
import { useContactSupportComposerBase } from './useContactSupportComposerBase'

/** Opens an e-mail to support. When that is not possible, an alert says where to write to. */
export function useContactSupportComposer() {
  const { openContactSupportBase } = useContactSupportComposerBase()

  const openContactSupport = useCallback(
    () => openContactSupportBase().catch(Alert.showError),
    [openContactSupportBase],
  )
  return { openContactSupport }
}
