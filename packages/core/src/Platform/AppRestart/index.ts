import { reloadAppAsync } from 'expo'
import type { ReloadApp, ReloadOutdatedPage } from './types'

export const reloadApp: ReloadApp = () => reloadAppAsync()

export const reloadOutdatedPage: ReloadOutdatedPage = async () => undefined
