import { LONGEST_DECK_NAME } from '../../../rules/src/limits.ts'
import { RequestError } from '../Server/RequestError.ts'

export function checkNameLength(name: string) {
  if (name.length > LONGEST_DECK_NAME) {
    throw new RequestError(422, `The name can have ${LONGEST_DECK_NAME} characters at most`)
  }
}

/** The name as it was typed, blanks included. */
export function checkDeckName(name: string): string {
  if (!name.trim()) throw new RequestError(422, 'The deck needs a name')
  checkNameLength(name)
  return name
}
