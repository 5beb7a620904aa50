import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { selectIsInternetConnected } from '@core/Store/Internet/InternetSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useEffect, useMemo, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseLoadingError } from './BaseLoadingError'
import { getLoadingErrorData } from './getLoadingErrorData'

type Props = {
  error?: unknown
  onTryAgain?: () => void
  style?: StyleProp<ViewStyle>
}

/** Replaces content that failed to load, and says what the user can do. */
export function LoadingError({ error, ...props }: Props) {
  const tryAgain = useLatestCallback(props.onTryAgain)
  const isConnected = useAppSelector(selectIsInternetConnected)
  const [wasOffline, setWasOffline] = useState(!isConnected)
  if (!isConnected && !wasOffline) setWasOffline(true)
  useEffect(() => {
    if (isConnected && wasOffline) tryAgain()
  }, [isConnected, wasOffline, tryAgain])

  // The app may notice a lost connection only after the load has failed. The error then names that reason,
  // and keeps it when the connection has returned.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the reason also follows from the connection
  const { title, subtitle, shouldShowContactSupport } = useMemo(
    () => getLoadingErrorData(error),
    [error, wasOffline],
  )

  return (
    <BaseLoadingError
      {...props}
      title={title}
      body={subtitle}
      shouldShowContactSupport={shouldShowContactSupport}
    />
  )
}
