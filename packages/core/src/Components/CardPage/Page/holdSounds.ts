import { whenHidden, whenShown } from './channel'

/** Pages load before they are visible and stay a moment afterwards. Their sounds play only while they are visible. */
export function holdSounds() {
  for (const media of document.querySelectorAll<HTMLMediaElement>('audio, video')) {
    const startsByItself = media.autoplay
    media.autoplay = false
    if (startsByItself) whenShown(() => void media.play().catch(() => {}))
    whenHidden(() => media.pause())
  }
}
