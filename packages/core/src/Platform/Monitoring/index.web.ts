import { hideValues } from './hideValues'
import type { Monitoring } from './types'

type Kit = typeof import('@datadog/browser-rum')

const HOSTS: Record<string, string> = { US1: 'datadoghq.com', EU1: 'datadoghq.eu' }

let kit: Kit | undefined
let screen = ''

export const monitoring: Monitoring = {
  async start({ site, resourceTraceSampleRate, ...settings }) {
    const loaded = await import('@datadog/browser-rum')
    // The kit names scripts that are part of the page by the address at which the page was opened.
    const address = performance.getEntriesByType('navigation')[0]?.name ?? ''
    loaded.datadogRum.init({
      ...settings,
      site: HOSTS[site] ?? `${site.toLowerCase()}.datadoghq.com`,
      service: 'tavo-web',
      traceSampleRate: resourceTraceSampleRate,
      sessionReplaySampleRate: 0,
      trackUserInteractions: true,
      trackResources: true,
      trackLongTasks: true,
      trackViewsManually: true,
      // Buttons may contain the names of decks and users.
      defaultPrivacyLevel: 'mask',
      enablePrivacyForActionName: true,
      beforeSend(event) {
        event.view.url = hideValues(event.view.url)
        event.view.referrer = ''
        if (event.type === 'resource') event.resource.url = hideValues(event.resource.url)
        const scripts = (event.type === 'long_task' && event.long_task.scripts) || []
        for (const script of scripts) {
          if (script.source_url === address) script.source_url = hideValues(address)
          if (script.invoker === address) script.invoker = hideValues(address)
        }
        return true
      },
    })
    kit = loaded
    if (screen) monitoring.noteScreen(screen)
  },
  noteScreen(name) {
    screen = name
    kit?.datadogRum.startView(name)
  },
}
