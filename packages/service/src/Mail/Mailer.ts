import { randomUUID } from 'node:crypto'
import { mkdirSync, writeFileSync } from 'node:fs'
import { readdir, readFile, rm } from 'node:fs/promises'
import { join } from 'node:path'
import { createTransport } from 'nodemailer'

export interface Mail {
  to: string
  subject: string
  text: string
}

export interface MailSettings {
  /** Such as "smtp://name:password@mail.example:587". */
  server: string
  from: string
}

const FIRST_PAUSE = 60_000
const LONGEST_PAUSE = 60 * 60_000
const FORM = /^To: (.*)\nSubject: (.*)\n\n([\s\S]*)$/

const toLine = (text: string) => text.replace(/\s+/g, ' ').trim()

/**
 * Puts mails into the outbox, a folder of text files. With a mail server they leave from there, also those that a
 * restart or an outage has held up; without one a developer reads them.
 */
export class Mailer {
  private readonly outbox: string
  private readonly transport: ReturnType<typeof createTransport> | undefined
  private sending: Promise<void> | undefined
  private pause = FIRST_PAUSE
  private timer: NodeJS.Timeout | undefined
  private isStopped = false

  constructor(dataFolder: string, settings?: MailSettings) {
    this.outbox = join(dataFolder, 'outbox')
    mkdirSync(this.outbox, { recursive: true })
    this.transport = settings && createTransport(settings.server, { from: settings.from })
  }

  /** Returns at once: requests must not wait for a mail server. */
  send({ to, subject, text }: Mail) {
    const name = `${new Date().toISOString().replaceAll(':', '-')}-${randomUUID().slice(0, 8)}.txt`
    const content = `To: ${toLine(to)}\nSubject: ${toLine(subject)}\n\n${text}\n`
    // The reset link in a mail opens an account.
    writeFileSync(join(this.outbox, name), content, { mode: 0o600 })
    this.wake()
  }

  /** Also called at the start, for what was left. */
  wake() {
    if (!this.transport || this.isStopped || this.sending) return
    clearTimeout(this.timer)
    this.sending = this.deliver().finally(() => {
      this.sending = undefined
    })
  }

  async stop() {
    this.isStopped = true
    clearTimeout(this.timer)
    this.transport?.close()
    await this.sending
  }

  private async deliver() {
    try {
      for (let names = await this.list(); names.length && !this.isStopped; names = await this.list()) {
        for (const name of names) await this.deliverOne(join(this.outbox, name))
      }
      this.pause = FIRST_PAUSE
    } catch (error) {
      if (this.isStopped) return
      console.error('A mail could not be sent. It is tried again', error)
      this.timer = setTimeout(() => this.wake(), this.pause).unref()
      this.pause = Math.min(this.pause * 2, LONGEST_PAUSE)
    }
  }

  private async list() {
    return (await readdir(this.outbox)).filter(name => name.endsWith('.txt')).sort()
  }

  private async deliverOne(path: string) {
    const [, to, subject, text] = FORM.exec(await readFile(path, 'utf8')) ?? []
    if (to) {
      try {
        await this.transport?.sendMail({ to, subject, text })
      } catch (error) {
        // An address that the server refuses for good must not hold up the mails behind it.
        const code = error instanceof Error && 'responseCode' in error ? Number(error.responseCode) : 0
        if (code < 550) throw error
        console.error('A mail was refused', error)
      }
    }
    await rm(path, { force: true })
  }
}
