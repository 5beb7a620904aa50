/** Whether a phone's screen reader is on. Browsers do not report theirs. */
export type UseIsScreenReaderOn = () => boolean

/** Says a text on iPhones, which know no live regions. */
export type Announce = (text: string) => void

/** Says a text that has the role "status" or "alert" when it appears. Browsers do so by themselves, phones don't. */
export type UseSpokenStatus = (text: string | false | undefined) => void
