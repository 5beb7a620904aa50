import { BrowserPage } from '@core/Platform/BrowserPage'
import { IS_WEB } from '@core/Platform/Flags'
import { useEffect } from 'react'
import { useLatestCallback } from './useLatestCallback'

/** Calls back when anything on the page scrolls. Does nothing on phones. */
export function useOnPageScroll(callback: (isInDialog: boolean) => void) {
  const reportScroll = useLatestCallback(callback)
  useEffect(() => (IS_WEB ? BrowserPage.onScroll(reportScroll) : undefined), [reportScroll])
}
