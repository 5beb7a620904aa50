import { i18nWrap } from '@app/Localisation/i18nWrap'
import { syncStorageWrap } from '@core/Storage/syncStorageWrap'
import { type ComponentType, useState } from 'react'
import type { PreludeProps } from './PreludeScreen'

/** Called at the first render and not at import: the screen reads stored answers, so the settings must load first. */
const loadScreen = (): ComponentType<PreludeProps> => require('./PreludeScreen').PreludeScreen

function LoadedPrelude(props: PreludeProps) {
  const [Screen] = useState(loadScreen)
  return <Screen {...props} />
}

export const Prelude = syncStorageWrap(i18nWrap(LoadedPrelude))
