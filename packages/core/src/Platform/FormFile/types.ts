export type FormFile = { uri: string; name: string; type: string }

/** Adds a local file to a form that is about to be sent. */
export type AppendFile = (form: FormData, file: FormFile) => Promise<void>
