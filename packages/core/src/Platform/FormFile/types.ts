export type FormFile = { uri: string; name: string; type: string }

/** Adds a local file to a form. Its field is named after the file, unless `partName` is given. */
export type AppendFile = (form: FormData, file: FormFile, partName?: string) => Promise<void>
