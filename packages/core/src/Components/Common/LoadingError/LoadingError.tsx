import type { StyleProp, ViewStyle } from 'react-native'
import { BaseLoadingError } from './BaseLoadingError'
import { getLoadingErrorData } from './getLoadingErrorData'

type Props = {
  /** Of the failed load. */
  error?: unknown
  onTryAgain?: () => void
  style?: StyleProp<ViewStyle>
}

/** Stands in the place of content that failed to load, and says what the user can do. */
export function LoadingError({ error, ...props }: Props) {
  const { title, subtitle, shouldShowContactSupport } = getLoadingErrorData(error)
  return (
    <BaseLoadingError
      {...props}
      title={title}
      body={subtitle}
      shouldShowContactSupport={shouldShowContactSupport}
    />
  )
}
