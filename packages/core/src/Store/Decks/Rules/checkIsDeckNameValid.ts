export const checkIsDeckNameValid = (name: string): boolean => name.trim() !== ''
