type SavedFile = { url: string; name: string; type: string }

/** Downloads a file to a place that the user chooses. Returns false if the user cancels. */
export type SaveFile = (file: SavedFile) => Promise<boolean>
