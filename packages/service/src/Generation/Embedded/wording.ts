export const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** For a text that is looked for as it stands. */
export const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
