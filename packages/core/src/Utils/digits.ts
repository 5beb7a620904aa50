/**
 * What may stand in a field for a whole number. The wide digits of Japanese keyboards stay as they are: a field that
 * changes what is still being composed would repeat or lose it.
 */
export const keepDigits = (text: string) => text.replace(/[^\d０-９]/g, '')

export const readNumber = (text: string) => Number(text.normalize('NFKC'))
