function readAsDataURI(blob: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(blob)
  })
}

/** The content as a data URI, of a file picked in a browser or stored on the device. */
export async function getBase64FromAnyFile(file: Blob | { uri: string }): Promise<string> {
  if (file instanceof Blob) return readAsDataURI(file)
  const response = await fetch(file.uri)
  return readAsDataURI(await response.blob())
}
