import {
  AUDIO_PLAY_BUTTON_ICON_CLASS_NAME,
  IMAGE_ATTACHMENT_CLASS_NAME,
  IMAGE_PLACEHOLDER_CLASS_NAME,
  LOADED_IMAGE_CLASS_NAME,
  SIDE_IDS,
  TALL_IMAGE_CLASS_NAME,
} from '../classNames'

const IMAGES = Object.values(SIDE_IDS)
  .map(({ content }) => `#${content} img:not(.${AUDIO_PLAY_BUTTON_ICON_CLASS_NAME})`)
  .join()

/** A picture that is so much higher than wide would be a strip that nobody can read, if it had to fit its box. */
const STRIP = 3

function showLoaded(image: HTMLImageElement) {
  image.style.backgroundImage = 'none'
  if (image.naturalHeight > STRIP * image.naturalWidth) image.classList.add(TALL_IMAGE_CLASS_NAME)
  if (image.matches(IMAGES)) image.classList.add(LOADED_IMAGE_CLASS_NAME)
}

/** Dots that go on moving would promise a picture that never comes. */
const showFailed = (image: HTMLImageElement) => image.classList.remove(IMAGE_PLACEHOLDER_CLASS_NAME)

/**
 * The background of a picture goes when the picture has come. Not by handlers in the card's HTML: a page whose card may
 * run no scripts refuses those.
 */
export function followImages(failedImage: string | null) {
  const follow = (type: 'load' | 'error', callback: (image: HTMLImageElement) => void) =>
    document.addEventListener(
      type,
      ({ target }) => {
        if (target instanceof HTMLImageElement) callback(target)
      },
      true,
    )
  follow('load', showLoaded)
  follow('error', image => {
    if (failedImage && image.src !== failedImage) image.src = failedImage
    else showFailed(image)
  })
}

/** Gives the pictures of both sides their background while they load. */
export function markImages() {
  for (const image of document.querySelectorAll<HTMLImageElement>(IMAGES)) {
    const isAttachment = image.classList.contains(IMAGE_ATTACHMENT_CLASS_NAME)
    image.className = isAttachment
      ? `${IMAGE_PLACEHOLDER_CLASS_NAME} ${IMAGE_ATTACHMENT_CLASS_NAME}`
      : IMAGE_PLACEHOLDER_CLASS_NAME
    image.loading = 'lazy'
    // A picture may have come from the cache, or failed, before it had its class.
    if (!image.complete) continue
    if (image.naturalWidth > 0) showLoaded(image)
    else showFailed(image)
  }
}
