type SavedFile = { url: string; name: string; type: string }

/** Downloads a file to where the user wants it. False when they have changed their mind. */
export type SaveFile = (file: SavedFile) => Promise<boolean>
