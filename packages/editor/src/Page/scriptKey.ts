let key = ''

/**
 * Remembers the key that lets scripts run, and removes the elements that contain it: a style in a note could read the
 * key from them.
 */
export function takeScriptKey() {
  key = document.querySelector('script')?.nonce ?? ''
  for (const holder of document.querySelectorAll('script, meta[http-equiv]')) holder.remove()
}

/** Runs a later script of the editor itself. Never give it anything that comes from a note. */
export function runScript(text: string) {
  const script = document.createElement('script')
  script.nonce = key
  script.text = text
  document.head.append(script)
  script.remove()
}
