export const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** For a text that is looked for as it stands. */
export const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

/** "Ada Lovelace (1815 – 1852) was": what stands behind a name is no part of it. */
export const dropBrackets = (sentence: string) => sentence.replace(/(?<=^[^(]{1,50}) \([^)]*\)/, '')
