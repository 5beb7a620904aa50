export type SocialProofType = 'apple' | 'android' | 'rating'
export type SocialProofTheme = 'silver' | 'black'

type Size = readonly [width: number, height: number]

const SIZES: Record<SocialProofType, Record<SocialProofTheme, Size>> = {
  apple: { silver: [195, 60], black: [183, 75] },
  android: { silver: [190, 59], black: [190, 59] },
  rating: { silver: [197, 60], black: [197, 60] },
}

export function getSocialProofSize(type: SocialProofType, theme: SocialProofTheme, scale: number) {
  const [width, height] = SIZES[type][theme]
  return { width: Math.round(width * scale), height: Math.round(height * scale) }
}
