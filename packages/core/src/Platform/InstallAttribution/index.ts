import { Config } from '@core/Config/Config'
import type { InstallAttribution as Contract } from './types'

/** The used part of the kit, whose own types do not compile. */
type Kit = {
  onDeepLink: (
    callback: (link: { deepLinkStatus: string; data?: { deep_link_value?: string } }) => void,
  ) => void
  initSdk: (options: Record<string, string | boolean>) => Promise<string>
}

const { appScheme } = Config.deepLinking.prefixes

let held: string | undefined
let openPath: ((path: string) => void) | undefined

function receive(link: string) {
  const path = link.startsWith(appScheme) ? `/${link.slice(appScheme.length)}` : link
  if (!path.startsWith('/')) return
  if (openPath) openPath(path)
  else held = path
}

export const InstallAttribution = {
  async start() {
    if (Config.hasAirbridgeInApps) {
      const { Airbridge } = await import('airbridge-react-native-sdk')
      Airbridge.setOnDeeplinkReceived(receive)
    }
    if (!Config.appsFlyer) return
    const kit: Kit = require('react-native-appsflyer').default
    kit.onDeepLink(({ deepLinkStatus, data }) => {
      if (deepLinkStatus === 'FOUND') receive(data?.deep_link_value ?? '')
    })
    await kit.initSdk({
      devKey: Config.appsFlyer.devKey,
      appId: Config.appStoreId,
      isDebug: Config.isDebug,
      // The install data may contain an e-mail address, which is no proof of identity, so no user is signed in by it.
      onInstallConversionDataListener: false,
      onDeepLinkListener: true,
    })
  },
  listen(open) {
    openPath = open
    if (held) open(held)
    held = undefined
    return () => {
      openPath = undefined
    }
  },
} satisfies Contract
