export type PickedDocument = {
  uri: string
  name: string
  type?: string
  /** In bytes, if the system reports it. */
  size?: number
}

/** Lets the user choose a file of the device. Returns undefined if the user cancels. */
export type DocumentPicker = {
  /** Phones know no type for deck files, so the caller must check the file extension. */
  pickSingleDeck(): Promise<PickedDocument | undefined>
  pickSingleCsv(): Promise<PickedDocument | undefined>
  pickSinglePdf(): Promise<PickedDocument | undefined>
}
