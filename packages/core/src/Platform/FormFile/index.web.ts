import type { AppendFile } from './types'

export const appendFile: AppendFile = async (form, { uri, name }) => {
  const response = await fetch(uri)
  form.append(name, await response.blob(), name)
}
