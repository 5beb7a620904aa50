import type { SpeechClip } from './CardPageSettings'

const PLAYBACK_INTERVAL = 1000
const ACTIVE_CLASS = 'active'

type ClipPlayerOptions = {
  clips: readonly SpeechClip[]
  /** The marked texts. The one being spoken is highlighted. */
  marks: ArrayLike<Element>
  /** `isComplete` is true when the last clip has ended. */
  onStop: (isComplete: boolean) => void
}

/** Plays clips one after another, with a pause between them. */
export function createClipPlayer({ clips, marks, onStop }: ClipPlayerOptions) {
  const sounds = clips.map(({ url }) => {
    const sound = new Audio(url)
    sound.preload = 'auto'
    return sound
  })
  let index = -1
  let timer = 0

  const showActive = (isActive: boolean) => {
    const clip = clips[index]
    if (clip) marks[clip.mark]?.classList.toggle(ACTIVE_CLASS, isActive)
  }

  const end = (isComplete: boolean) => {
    if (index < 0) return
    window.clearTimeout(timer)
    showActive(false)
    const sound = sounds[index]
    index = -1
    if (sound) {
      sound.pause()
      sound.currentTime = 0
    }
    onStop(isComplete)
  }

  const playNext = () => {
    showActive(false)
    index += 1
    const playedIndex = index
    const sound = sounds[playedIndex]
    if (!sound) return end(true)

    const playClip = () => {
      const goOn = () => {
        if (index === playedIndex) playNext()
      }
      // Without this, a clip that has once failed to load stays silent, also after the connection is back.
      if (sound.error) sound.load()
      sound.onended = goOn
      // The connection may also drop while a clip plays.
      sound.onerror = goOn
      showActive(true)
      sound.play().catch((error: unknown) => {
        // The browser requires a tap before it plays sounds. After any other error the next clip plays.
        const isForbidden = error instanceof DOMException && error.name === 'NotAllowedError'
        if (!isForbidden) goOn()
        else if (index === playedIndex) end(false)
      })
    }
    timer = window.setTimeout(playClip, playedIndex === 0 ? 0 : PLAYBACK_INTERVAL)
  }

  return {
    checkIsActive: () => index >= 0,
    start: () => {
      end(false)
      playNext()
    },
    stop: () => end(false),
  }
}
