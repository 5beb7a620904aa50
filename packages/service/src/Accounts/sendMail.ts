import { randomUUID } from 'node:crypto'
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Mails land in a folder where a developer reads them. */
export function sendMail(dataFolder: string, to: string, subject: string, text: string) {
  const outbox = join(dataFolder, 'outbox')
  mkdirSync(outbox, { recursive: true })
  const name = `${new Date().toISOString().replaceAll(':', '-')}-${randomUUID().slice(0, 8)}.txt`
  // The reset link in a mail opens an account.
  writeFileSync(join(outbox, name), `To: ${to}\nSubject: ${subject}\n\n${text}\n`, { mode: 0o600 })
}
