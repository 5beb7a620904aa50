import { string, type } from 'superstruct'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { translate } from '../Server/Texts/translate.ts'
import { checkEmailForm } from './credentials.ts'
import { setPassword } from './endSessions.ts'
import { createPasswordReset, readPasswordReset } from './passwordResets.ts'
import { sendMail } from './sendMail.ts'
import { findUserByEmail } from './users.ts'

export function registerPasswordRoutes(api: ServiceApp) {
  api.post('/auth/reset-password', async c => {
    const { email } = await readBody(c, type({ email: string() }))
    const { db, settings } = c.var
    const user = findUserByEmail(db, checkEmailForm(email))
    // The same answer for unknown addresses, or anybody could ask who has an account.
    if (user?.email) {
      // The request's own idea of the address could send the secret to a stranger's server.
      const address = settings.address ?? `http://localhost:${c.env.incoming.socket.localPort}`
      const link = `${address}/reset-password/${createPasswordReset(db, user.id)}`
      const language = c.req.header('APP-LANGUAGE')
      const text = translate('Open this link within an hour:', language)
      sendMail(settings.dataFolder, user.email, translate('Set a new password', language), `${text}\n${link}`)
    }
    return c.body(null, 204)
  })

  api.get('/auth/reset-password/:token', c => {
    readPasswordReset(c.var.db, c.req.param('token'))
    return c.body(null, 204)
  })

  api.put('/auth/reset-password/:token', c => {
    setPassword(c, readPasswordReset(c.var.db, c.req.param('token')))
    return c.body(null, 204)
  })
}
