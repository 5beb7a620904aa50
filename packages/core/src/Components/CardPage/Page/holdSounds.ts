import { whenHidden, whenShown } from './channel'

/** A page may stand out of sight before and after its time: it is heard only while it is seen. */
export function holdSounds() {
  for (const media of document.querySelectorAll<HTMLMediaElement>('audio, video')) {
    const startsByItself = media.autoplay
    media.autoplay = false
    if (startsByItself) whenShown(() => void media.play().catch(() => {}))
    whenHidden(() => media.pause())
  }
}
