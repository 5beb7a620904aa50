/** Whether a screen reader is on. Always true in browsers, which do not report it. */
export type UseIsScreenReaderOn = () => boolean

/** Says a text on iPhones, which know no live regions. */
export type Announce = (text: string) => void
