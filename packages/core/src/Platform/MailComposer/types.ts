export type Mail = { to: string; subject: string; body: string }

export type MailComposer = {
  /** Opens a mail that is filled in; the user sends it. Fails where no app takes mails. */
  compose(mail: Mail): Promise<void>
}
