export type Mail = { to: string; subject: string; body: string }

export type MailComposer = {
  /** Opens a mail for the user to send. Rejects if there is no mail app. */
  compose(mail: Mail): Promise<void>
}
