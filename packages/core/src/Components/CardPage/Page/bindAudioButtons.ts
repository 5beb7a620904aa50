import {
  AUDIO_PLAY_BUTTON_ACTIVE_CLASS_NAME,
  AUDIO_PLAY_BUTTON_CLASS_NAME,
  AUDIO_PLAY_BUTTON_ICON_CLASS_NAME,
} from '../classNames'
import type { CardPageSettings } from './CardPageSettings'
import { addMessageListener, type Sender, stopSounds, whenHidden } from './channel'
import { makeButton } from './makeButton'

const DISABLED_OPACITY = '0.3'

function bindAudioButton(audio: HTMLAudioElement, { icons, names }: CardPageSettings, send: Sender) {
  audio.controls = false
  const button = audio.previousElementSibling
  const icon = button?.querySelector<HTMLImageElement>(`.${AUDIO_PLAY_BUTTON_ICON_CLASS_NAME}`)
  const isOurs = button instanceof HTMLElement && button.classList.contains(AUDIO_PLAY_BUTTON_CLASS_NAME)
  if (!isOurs || !icon) return

  let isFailed = false
  const show = (isPlaying: boolean) => {
    icon.src = isPlaying ? icons.pause : icons.play
    button.classList.toggle(AUDIO_PLAY_BUTTON_ACTIVE_CLASS_NAME, isPlaying)
    button.setAttribute('aria-pressed', String(isPlaying))
  }
  const stop = () => {
    audio.pause()
    audio.currentTime = 0
    show(false)
  }
  const fail = () => {
    isFailed = true
    icon.style.opacity = DISABLED_OPACITY
    button.setAttribute('aria-disabled', 'true')
    // The connection may also drop while the sound plays.
    stop()
  }

  // Errors of a source element do not bubble, so they are captured here.
  audio.addEventListener('error', fail, true)
  audio.addEventListener('ended', stop)
  // The card, media keys and unplugged headphones start and pause it as well.
  for (const change of ['play', 'pause']) audio.addEventListener(change, () => show(!audio.paused))
  addMessageListener(({ action }) => {
    if (action === 'stopAudio') stop()
  })
  whenHidden(stop)
  makeButton(button, names.listen, isUser => {
    if (isFailed) return
    if (!audio.paused) return stop()
    stopSounds()
    if (isUser) send({ action: 'ttsStop' })
    audio.play().catch(stop)
  })
  audio.preload = 'auto'
  audio.load()
}

export function bindAudioButtons(settings: CardPageSettings, send: Sender) {
  for (const audio of document.querySelectorAll('audio')) bindAudioButton(audio, settings, send)
}
