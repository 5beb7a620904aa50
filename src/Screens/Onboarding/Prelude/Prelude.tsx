import { i18nWrap } from '@app/Localisation/i18nWrap'
import { syncStorageWrap } from '@core/Storage/syncStorageWrap'
import { type ComponentType, useState } from 'react'
import type { PreludeProps } from './PreludeScreen'

/** Runs at the first render, since it reads the stored answers and the settings must load first. */
const loadScreen = (): ComponentType<PreludeProps> => require('./PreludeScreen').PreludeScreen

function LoadedPrelude(props: PreludeProps) {
  const [Screen] = useState(loadScreen)
  return <Screen {...props} />
}

export const Prelude = syncStorageWrap(i18nWrap(LoadedPrelude))
