export const DECK_NAME_MAX_LENGTH = 100

export const checkIsDeckNameValid = (name: string): boolean => name.trim() !== ''
