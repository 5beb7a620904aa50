import type { ServiceApp } from './ServiceContext.ts'
import type { ServiceSettings } from './ServiceSettings.ts'

/** The name with which `app.config.js` builds the apps, and the addresses that it claims for them. */
const APP = 'app.tavo'
const PATHS = ['/decks*', '/folders/*', '/library*', '/shared_deck/*', '/profile/*', '/support']

/** Phones open a link in the app only when the website names the app, and who has signed it. */
export function serveAppLinks(app: ServiceApp, { appleTeam, androidCertificates }: ServiceSettings) {
  if (appleTeam) {
    const details = [{ appIDs: [`${appleTeam}.${APP}`], components: PATHS.map(path => ({ '/': path })) }]
    app.get('/.well-known/apple-app-site-association', c => c.json({ applinks: { details } }))
  }
  if (androidCertificates) {
    const target = {
      namespace: 'android_app',
      package_name: APP,
      sha256_cert_fingerprints: androidCertificates,
    }
    const relation = ['delegate_permission/common.handle_all_urls']
    app.get('/.well-known/assetlinks.json', c => c.json([{ relation, target }]))
  }
}
