import type { AppendFile } from './types'

export const appendFile: AppendFile = async (form, { uri, name }, partName = name) => {
  const response = await fetch(uri)
  form.append(partName, await response.blob(), name)
}
