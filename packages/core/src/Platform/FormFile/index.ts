import type { AppendFile } from './types'

/** The system reads the file itself when it sends the form. */
export const appendFile: AppendFile = async (form, file, partName = file.name) => {
  const part: object = file
  form.append(partName, part as Blob)
}
