import { FontWeight } from './FontWeight'

const FAMILIES: Record<string, string> = {
  [FontWeight.W500]: 'Inter-Medium',
  [FontWeight.W600]: 'Inter-SemiBold',
  [FontWeight.W700]: 'Inter-Bold',
}

/** Each weight of the interface font is a separate family; other weights do not exist. */
export function getFamilyName(weight: string | number): string | undefined {
  return FAMILIES[String(weight)]
}

export type FontStyle = {
  fontSize: number
  fontWeight: FontWeight
  lineHeight: number
  fontFamily: string | undefined
}

export function createFont(fontSize: number, fontWeight: FontWeight, lineHeightFactor = 1.3): FontStyle {
  return {
    fontSize,
    fontWeight,
    lineHeight: lineHeightFactor * fontSize,
    fontFamily: getFamilyName(fontWeight),
  }
}
