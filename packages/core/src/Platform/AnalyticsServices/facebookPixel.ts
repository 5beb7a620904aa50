type Pixel = {
  (...command: unknown[]): void
  queue: unknown[][]
  callMethod?: (...command: unknown[]) => void
  loaded: boolean
  version: string
}

declare global {
  interface Window {
    fbq?: Pixel
  }
}

/** Its kit for browsers is a script of the vendor's, which takes over what has been queued until it is there. */
export function loadFacebookPixel(pixelId: string): Pixel {
  const pixel: Pixel = Object.assign(
    (...command: unknown[]) => {
      if (pixel.callMethod) pixel.callMethod(...command)
      else pixel.queue.push(command)
    },
    { queue: [], loaded: true, version: '2.0' },
  )
  window.fbq = pixel
  const script = document.createElement('script')
  script.async = true
  script.src = 'https://connect.facebook.net/en_US/fbevents.js'
  document.head.append(script)
  // Else it reports every press with the text of its button.
  pixel('set', 'autoConfig', false, pixelId)
  pixel('init', pixelId)
  return pixel
}
