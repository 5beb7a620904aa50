type FormPost = {
  url: string
  form: FormData
  headers?: Record<string, string>
  signal?: AbortSignal
  /** Called with whole percents, each once. */
  onProgress?: (percent: number) => void
}

/** Sends a form with a file: `fetch` doesn't tell how much has been sent, and on phones it can't read the file. */
export function postForm({ url, form, headers = {}, signal, onProgress }: FormPost) {
  return new Promise<Response>((resolve, reject) => {
    // The signals of phones know no reason, and have no method that throws it.
    const stop = () => reject(new Error('The upload was stopped'))
    if (signal?.aborted) return stop()
    const request = new XMLHttpRequest()
    request.open('POST', url)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    let lastPercent = 0
    request.upload.onprogress = ({ loaded, total }) => {
      const percent = total > 0 ? Math.floor((loaded / total) * 100) : 0
      if (percent === lastPercent) return
      lastPercent = percent
      onProgress?.(percent)
    }
    // An empty answer must not have a body, not even an empty one.
    request.onload = () => resolve(new Response(request.responseText || null, { status: request.status }))
    request.onerror = () => reject(new TypeError('Network request failed'))
    request.onabort = stop
    signal?.addEventListener('abort', () => request.abort())
    request.send(form)
  })
}
