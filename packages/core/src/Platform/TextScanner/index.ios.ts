import { NativeModule, requireOptionalNativeModule } from 'expo'
import type { TextScanner as Contract } from './types'

declare class ScannerModule extends NativeModule {
  isSupported: boolean
  start(): Promise<void>
}

const module = requireOptionalNativeModule<ScannerModule>('TavoTextScanner')

export const TextScanner: Contract = {
  isSupported: module?.isSupported ?? false,
  async scan() {
    await module?.start()
    return undefined
  },
}
