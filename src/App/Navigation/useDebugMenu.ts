import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { useEffect } from 'react'
import { create } from 'zustand'

type DebugAccess = 'none' | 'limited' | 'full'

/** By the tokens of the build: "token:full" and "token:limited", joined by commas. */
const ACCESS_BY_TOKEN = new Map(
  (process.env.EXPO_PUBLIC_DEBUG_TOKENS ?? '')
    .split(',')
    .map(entry => entry.split(':'))
    .flatMap(([token, level]) => (token ? [[token, level === 'full' ? 'full' : 'limited'] as const] : [])),
)
const IS_DEBUG_BUILD = __DEV__ || process.env.EXPO_PUBLIC_IS_DEBUG === '1'

/** Released builds without tokens have no debug tools, and none of their code. */
export const HAS_DEBUG_TOOLS = IS_DEBUG_BUILD || ACCESS_BY_TOKEN.size > 0

const getAccessState = (token: string | undefined): DebugAccess =>
  IS_DEBUG_BUILD ? 'full' : (ACCESS_BY_TOKEN.get(token ?? '') ?? 'none')

const useAccessStore = create<{ access: DebugAccess }>(() => ({ access: getAccessState(undefined) }))

async function loadAccess() {
  const token = await SInfoStorage.getItem(SyncStorageKey.DebugMenuToken)
  useAccessStore.setState({ access: getAccessState(token ?? undefined) })
}

function askForToken(onAccepted: () => void) {
  Alert.prompt({
    title: 'Open debug menu',
    body: 'Enter secret token',
    input: { isSecret: true },
    submit: {
      title: CoreI18n.t('Common_Submit'),
      onPress: token => {
        const access = getAccessState(token)
        if (access === 'none') return Alert.show({ title: 'Incorrect token' })
        SInfoStorage.setItem(SyncStorageKey.DebugMenuToken, token ?? '').catch(LogError)
        useAccessStore.setState({ access })
        onAccepted()
      },
    },
  })
}

/** The hidden way to the debug tools: testers type a token once. */
export function useDebugMenu(onOpen?: () => void) {
  const { access } = useAccessStore()
  useEffect(() => {
    if (HAS_DEBUG_TOOLS) loadAccess().catch(LogError)
  }, [])

  return {
    isDebugMenuAvailable: access !== 'none',
    isDebugMenuFullAccess: access === 'full',
    requestDebugMenu() {
      if (!HAS_DEBUG_TOOLS) return
      const open = () => onOpen?.()
      if (access === 'none') askForToken(open)
      else open()
    },
  }
}
