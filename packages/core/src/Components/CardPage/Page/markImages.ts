import {
  AUDIO_PLAY_BUTTON_ICON_CLASS_NAME,
  IMAGE_ATTACHMENT_CLASS_NAME,
  IMAGE_PLACEHOLDER_CLASS_NAME,
  SIDE_IDS,
} from '../classNames'

const IMAGES = Object.values(SIDE_IDS)
  .map(({ content }) => `#${content} img:not(.${AUDIO_PLAY_BUTTON_ICON_CLASS_NAME})`)
  .join()

/** Gives the pictures of both sides their background while they load. */
export function markImages() {
  for (const image of document.querySelectorAll<HTMLImageElement>(IMAGES)) {
    const isAttachment = image.classList.contains(IMAGE_ATTACHMENT_CLASS_NAME)
    image.className = isAttachment
      ? `${IMAGE_PLACEHOLDER_CLASS_NAME} ${IMAGE_ATTACHMENT_CLASS_NAME}`
      : IMAGE_PLACEHOLDER_CLASS_NAME
    image.loading = 'lazy'
    // A picture from the cache was there before its class.
    if (image.complete && image.naturalWidth > 0) image.style.backgroundImage = 'none'
  }
}
