import { decodeSigns } from './decodeSigns'

/** Also leaves out how a word is read, in small letters above it, unless that is what the card asks. */
const UNREAD_ELEMENTS = /<(style|script|r[pt])\b[^>]*>(?:(?!<cloze)[\s\S])*?<\/\1\s*>/gi
const TAGS = /<(\/?)([a-z!][\w-]*)[^>]*>/gi

/** The text of a card's page, with its clozes marked as in previews. */
export const extractTextWithClozesFromHtml = (html: string) =>
  decodeSigns(
    html
      .replace(UNREAD_ELEMENTS, '')
      .replace(TAGS, (_, slash: string, name: string) =>
        name.toLowerCase() === 'cloze' ? `<${slash}cloze>` : '',
      ),
  )
    .replace(/\s+/g, ' ')
    .trim()
