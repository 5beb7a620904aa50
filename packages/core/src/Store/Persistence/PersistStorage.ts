import { IS_ANDROID } from '@core/Platform/Flags'
import { keyValueStore } from '@core/Platform/KeyValueStore'
import type { Storage } from 'redux-persist'

/**
 * Android reads no row above 2 MB, which the list of some 1,150 decks exceeds, and a letter takes up to three bytes. So
 * a text goes on in a further row after each one of this length.
 */
const ROW_LENGTH = IS_ANDROID ? 600_000 : Infinity
/** Half an emoji at the end of a row would be lost. */
const HALF_EMOJI = /[\ud800-\udbff]$/

const getRowKey = (key: string, index: number) => (index === 0 ? key : `${key}:${index}`)
const checkGoesOn = (row: string | null) => row !== null && row.length >= ROW_LENGTH - 1

/** The persisted slices are stored next to the settings, with the key prefix "persist:". */
export const PersistStorage: Storage = {
  async getItem(key: string) {
    let row = await keyValueStore.getItem(key)
    let text = row
    for (let index = 1; checkGoesOn(row); index++) {
      row = await keyValueStore.getItem(getRowKey(key, index))
      text += row ?? ''
    }
    return text
  },
  async setItem(key: string, text: string) {
    const rows: string[] = []
    let rest = text
    let row: string
    do {
      row = rest.slice(0, ROW_LENGTH).replace(HALF_EMOJI, '')
      rest = rest.slice(row.length)
      rows.push(row)
    } while (checkGoesOn(row))
    // All or none: on a full phone, new rows beside old ones could not be read.
    await keyValueStore.multiSet(rows.map((part, index) => [getRowKey(key, index), part]))
  },
  // A sign-out deletes the further rows with everything else of the user. Until then, none of them is read.
  removeItem: (key: string) => keyValueStore.removeItem(key),
}
