import { mapThemes } from './mapThemes'
import { toDataUri } from './toDataUri'

const DOTS = [8, 40, 72]
const PALE_COLORS = ['D3D3D3', 'EAEAEA', 'F5F5F5']
const DARK_COLORS = ['4a4747', '4a4747', '4a4747']

const createDots = (colors: readonly string[]) => {
  const dots = DOTS.map(
    (x, index) =>
      `<circle cx="${x}" cy="8" r="8" fill="#${colors[index]}"><animate attributeName="opacity" values="0.3;1;0.3" dur="1.5s" begin="${index * 0.2}s" repeatCount="indefinite"/></circle>`,
  )
  return toDataUri(
    `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="16" viewBox="0 0 80 16">${dots.join('')}</svg>`,
  )
}

/** Three pulsing dots, shown while a picture loads. */
export const LOADING_IMAGE_MAP = mapThemes(id => createDots(id === 'dark' ? DARK_COLORS : PALE_COLORS))
