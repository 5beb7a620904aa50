import { DeviceLanguageOverride } from '@core/Localisation/DeviceLanguageOverride'
import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { I18n } from './I18n'

function startInUsersLanguage() {
  const override = DeviceLanguageOverride.getOverride()
  if (override) I18n.setLocale(override)
  return I18n.isLoaded()
}

/** Renders a component only after the texts of the user's language have loaded. Needs the loaded SyncStorage. */
export function i18nWrap<Props extends object>(
  Component: ComponentType<Props>,
  fallback: ReactNode = null,
): ComponentType<Props> {
  return function I18nWrap(props: Props) {
    const [isReady, setIsReady] = useState(startInUsersLanguage)

    useEffect(() => {
      I18n.loadTexts().then(() => setIsReady(true))
    }, [])

    return isReady ? <Component {...props} /> : fallback
  }
}
