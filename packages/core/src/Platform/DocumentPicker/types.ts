export type PickedDocument = {
  uri: string
  name: string
  type?: string
  /** In bytes, where the system tells it. */
  size?: number
}

/** Lets the user choose one of the device's files. Each answers nothing when they have changed their mind. */
export type DocumentPicker = {
  /** Phones know no type for deck files: the ending of the name must still be looked at. */
  pickSingleDeck(): Promise<PickedDocument | undefined>
  pickSingleCsv(): Promise<PickedDocument | undefined>
  pickSinglePdf(): Promise<PickedDocument | undefined>
}
