import { links } from '../Links'
import { createMailLink } from './createMailLink'
import type { MailComposer as Contract } from './types'

export const MailComposer = {
  compose: mail => links.open(createMailLink(mail)),
} satisfies Contract
