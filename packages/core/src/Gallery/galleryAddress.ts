export const GALLERY_THEMES = ['light', 'dark', 'customMiravel', 'customAutumn'] as const
export const GALLERY_DEVICES = ['web', 'ios', 'android', 'tablet'] as const
export const GALLERY_TEXT_SCALES = [1, 1.3, 1.6] as const

export type FrameOptions = {
  page: string
  theme: (typeof GALLERY_THEMES)[number]
  device: (typeof GALLERY_DEVICES)[number]
  textScale: number
  /** Shows only this state of the page. */
  state?: string
}

/**
 * `/?gallery=Toast&theme=dark` shows a single page, with `&state=…` only one of its states. `/?gallery` shows the list
 * of all pages.
 */
export function getFrameAddress({ page, theme, device, textScale }: FrameOptions) {
  return `/?${new URLSearchParams({ gallery: page, theme, device, text: String(textScale) })}`
}

export function parseGalleryAddress(search: string): FrameOptions {
  const params = new URLSearchParams(search)
  return {
    page: params.get('gallery') ?? '',
    theme: GALLERY_THEMES.find(theme => theme === params.get('theme')) ?? 'light',
    device: GALLERY_DEVICES.find(device => device === params.get('device')) ?? 'web',
    textScale: Number(params.get('text')) || 1,
    state: params.get('state') ?? undefined,
  }
}
