import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { type ReactNode, Suspense } from 'react'

/** Screens are loaded when they are first opened. */
export function LoadingScreen({ children }: { children: ReactNode }) {
  return <Suspense fallback={<CenteredActivityIndicator />}>{children}</Suspense>
}
