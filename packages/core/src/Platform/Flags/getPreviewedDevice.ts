const DEVICES = ['ios', 'android', 'tablet'] as const
export type PreviewedDevice = (typeof DEVICES)[number]

type Session = {
  getItem(key: string): string | null
  setItem(key: string, value: string): void
  removeItem(key: string): void
}

const STORAGE_KEY = 'devicePreview'

/**
 * The device that `/?device=ios` asks this tab to imitate. Kept for the tab's session, since navigation and reloads
 * drop the parameter; `?device=web` ends it.
 */
export function getPreviewedDevice(search: string, session: Session): PreviewedDevice | null {
  const asked = new URLSearchParams(search).get('device')
  if (asked === 'web') session.removeItem(STORAGE_KEY)

  const device = DEVICES.find(name => name === (asked ?? session.getItem(STORAGE_KEY)))
  if (device && asked) session.setItem(STORAGE_KEY, device)
  return device ?? null
}
