import { NativeModule, requireOptionalNativeModule } from 'expo'
import type { VoiceShortcuts as Contract, InvokedShortcut, VoiceShortcut } from './types'

type Events = { onInvoke: (shortcut: InvokedShortcut) => void }
declare class ShortcutsModule extends NativeModule<Events> {
  donate(shortcut: VoiceShortcut): Promise<void>
  clear(identifiers: string[]): Promise<void>
  clearAll(): Promise<void>
}

/** Exists only in the apps for iPhone and iPad. */
const module = requireOptionalNativeModule<ShortcutsModule>('TavoVoiceShortcuts')

export const VoiceShortcuts = {
  donate: async shortcut => module?.donate(shortcut),
  clear: async identifiers => module?.clear(identifiers),
  clearAll: async () => module?.clearAll(),
  listen(onInvoke) {
    const subscription = module?.addListener('onInvoke', onInvoke)
    return () => subscription?.remove()
  },
} satisfies Contract
