import { getLanguage } from '../Server/getLanguage.ts'
import { limitForStrangers } from '../Server/limitBody.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { translate } from '../Server/Texts/translate.ts'

/** Writes a value into the page's script, which a "</script>" in it would end. */
const quote = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c')

/**
 * The page to which Apple and Google return after a sign-in in the browser. It gives their answer to the app's page,
 * which alone knows the `state` that names the channel, and closes.
 */
export function serveSignedInPage(app: ServiceApp) {
  app.post('/signed-in', limitForStrangers, async c => {
    const { state = '', ...answer } = Object.fromEntries(new URLSearchParams(await c.req.text()))
    const language = getLanguage(c)
    const text = translate('You can close this window.', language)
    const page = `<!doctype html>
<html lang="${language}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Tavo</title>
<style>:root { color-scheme: light dark } body { font: 17px/1.6 system-ui, sans-serif; text-align: center }</style>
<p>${text}</p>
<script>
  new BroadcastChannel('signed-in ' + ${quote(state)}).postMessage(${quote(answer)})
  close()
</script>
</html>`
    return c.html(page, 200, {
      'Cache-Control': 'no-store',
      'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; script-src 'unsafe-inline'",
    })
  })
}
