const RGB = /\brgb\(\s*(\d{1,3}),\s*(\d{1,3}),\s*(\d{1,3})\s*\)/i

/** Browsers write `#00008b` as `rgb(0, 0, 139)`, and so does the editor when the user changes an imported note. */
export const toHexColor = (value: string) =>
  value.replace(RGB, (_, ...parts: string[]) => {
    const digits = parts.slice(0, 3).map(part => Math.min(Number(part), 255).toString(16).padStart(2, '0'))
    return `#${digits.join('')}`
  })
