import { CoreI18n } from '@core/Localisation/CoreI18n'
import { restartApp } from '@core/Services/Restart/restartApp'
import { useState } from 'react'
import { AlertComponent } from './AlertComponent'
import type { AlertState } from './types'

/** Shown when the screens have failed to render. */
export function ErrorBoundaryAlert() {
  const [alert] = useState<AlertState>(() => ({
    title: CoreI18n.t('Errors_ErrorBoundary_title'),
    // Stays open until the app restarts, since there is nothing below it.
    submit: {
      title: CoreI18n.t('Errors_ErrorBoundary_button'),
      buttonType: 'secondary',
      onPressWithLoading: restartApp,
    },
  }))
  return <AlertComponent state={alert} onClose={() => undefined} />
}
