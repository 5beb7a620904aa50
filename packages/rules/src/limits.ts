/** Limits that the app tells people beforehand, and that the service holds to. */

const MB = 1024 * 1024

export const LONGEST_USERNAME = 50
/** Letters without accents, digits and periods. One of periods alone would change the path of the profile's address. */
export const USERNAME = new RegExp(`^(?=.*[a-z0-9])[a-z0-9.]{1,${LONGEST_USERNAME}}$`, 'i')
export const SHORTEST_PASSWORD = 8
/** The text above the decks on the public profile. */
export const LONGEST_ABOUT = 400

/** Holds for folders too. */
export const LONGEST_DECK_NAME = 100
/** Together with the decks nested in it. */
export const MOST_CARDS_IN_DECK = 3000
/** Of a deck for the public library. */
export const SHORTEST_DESCRIPTION = 30

/** Letters of one text that is read aloud. */
export const LONGEST_SPEECH = 1000
/** Cards that one request can ask for. */
export const MOST_GENERATED_CARDS = 100
/** The longest time counted for one card. After that the user has probably left the device. */
export const LONGEST_REVIEW_MS = 5 * 60 * 1000
/** Cards that a device keeps of one deck. */
export const MOST_CARDS_OFFLINE = 200
/** Days off that a streak has in store. */
export const MOST_FREEZES = 2

/** Bytes. */
export const LARGEST_PICTURE = 10 * MB
export const LARGEST_PDF = 50 * MB
export const LARGEST_DECK_FILE = 500 * MB
