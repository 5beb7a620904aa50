import type { Mail } from './types'

export const createMailLink = ({ to, subject, body }: Mail) =>
  `mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`
