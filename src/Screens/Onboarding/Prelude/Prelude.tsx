import { i18nWrap } from '@app/Localisation/i18nWrap'
import { syncStorageWrap } from '@core/Storage/syncStorageWrap'
import { type ComponentType, useState } from 'react'
import type { PreludeProps } from './PreludeScreen'

/** Its code runs when it is drawn: the answers of newcomers are kept among the settings, which must be loaded by then. */
const loadScreen = (): ComponentType<PreludeProps> => require('./PreludeScreen').PreludeScreen

function LoadedPrelude(props: PreludeProps) {
  const [Screen] = useState(loadScreen)
  return <Screen {...props} />
}

export const Prelude = syncStorageWrap(i18nWrap(LoadedPrelude))
