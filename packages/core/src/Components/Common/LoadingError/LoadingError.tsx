import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { selectIsInternetConnected } from '@core/Store/Internet/InternetSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect, useMemo, useRef } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseLoadingError } from './BaseLoadingError'
import { getLoadingErrorData } from './getLoadingErrorData'

type Props = {
  /** The error of the failed load. */
  error?: unknown
  onTryAgain?: () => void
  style?: StyleProp<ViewStyle>
}

/** Replaces content that failed to load, and says what the user can do. */
export function LoadingError({ error, ...props }: Props) {
  // A load that failed offline keeps that explanation when the connection returns.
  const { title, subtitle, shouldShowContactSupport } = useMemo(() => getLoadingErrorData(error), [error])
  const tryAgain = useLatestCallback(props.onTryAgain)
  const isConnected = useAppSelector(selectIsInternetConnected)
  const wasOffline = useRef(false)
  useEffect(() => {
    if (isConnected && wasOffline.current) tryAgain()
    wasOffline.current = !isConnected
  }, [isConnected, tryAgain])

  return (
    <BaseLoadingError
      {...props}
      title={title}
      body={subtitle}
      shouldShowContactSupport={shouldShowContactSupport}
    />
  )
}
