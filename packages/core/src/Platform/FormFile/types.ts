export type FormFile = { uri: string; name: string; type: string }

/** Adds a local file to a form that is about to be sent. Its part is named after the file, or as it is said. */
export type AppendFile = (form: FormData, file: FormFile, partName?: string) => Promise<void>
