import { composeAsync, isAvailableAsync } from 'expo-mail-composer'
import { links } from '../Links'
import { createMailLink } from './createMailLink'
import type { MailComposer as Contract } from './types'

export const MailComposer = {
  async compose(mail) {
    // The system's composer needs an account in its own mail app; other mail apps open by the link.
    if (await isAvailableAsync()) {
      await composeAsync({ recipients: [mail.to], subject: mail.subject, body: mail.body })
    } else {
      await links.open(createMailLink(mail))
    }
  },
} satisfies Contract
