import type { MailSettings } from './Mailer.ts'

/** `TAVO_SMTP`, such as "smtp://name:password@mail.example:587", and `TAVO_MAIL_FROM`. */
export function readMailSettings(environment: NodeJS.ProcessEnv): MailSettings | undefined {
  const server = environment.TAVO_SMTP
  if (!server) return undefined
  return { server, from: environment.TAVO_MAIL_FROM || `Tavo <no-reply@${new URL(server).hostname}>` }
}
