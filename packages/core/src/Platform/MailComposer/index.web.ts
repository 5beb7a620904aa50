import { links } from '../Links'
import { createMailLink } from './createMailLink'
import type { MailComposer as Contract } from './types'

/** Milliseconds, within which a mail app comes to the front. */
const LONGEST_START = 2000

/** A browser does not say that no app takes mails: the page then simply stays in front. */
const checkIsPageLeft = () =>
  new Promise<boolean>(resolve => {
    setTimeout(() => resolve(false), LONGEST_START)
    window.addEventListener('blur', () => resolve(true), { once: true })
    document.addEventListener('visibilitychange', () => resolve(true), { once: true })
  })

export const MailComposer = {
  async compose(mail) {
    const isLeft = checkIsPageLeft()
    await links.open(createMailLink(mail))
    if (!(await isLeft)) throw new Error('No app takes mails')
  },
} satisfies Contract
