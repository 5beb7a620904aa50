import { whenShown } from './channel'

/** A page may be laid out long before anybody sees it: sounds that start by themselves wait until then. */
export function holdAutoplay() {
  for (const media of document.querySelectorAll<HTMLMediaElement>('audio[autoplay], video[autoplay]')) {
    media.autoplay = false
    media.pause()
    whenShown(() => media.play().catch(() => {}))
  }
}
