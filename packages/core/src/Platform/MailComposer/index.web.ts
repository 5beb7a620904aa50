import { links } from '../Links'
import { createMailLink } from './createMailLink'
import type { MailComposer as Contract } from './types'

/** Milliseconds for a mail app to come to the front. */
const LONGEST_START = 2000

/** Browsers do not report a missing mail app: the page then simply stays in front. */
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
