import { Minutes } from '@core/Config/Minutes'
import { clamp } from '@core/Utils/clamp'
import type { AlgorithmSettings } from './AlgorithmAPI'

export type GraduatedPhaseField = 'easyBonusPercent' | 'intervalModifierPercent' | 'maxIntervalMinutes'

type Rule = { min: number; max: number; unit: number }

/** The unit of each field, and its limits in that unit. */
const RULES: Record<GraduatedPhaseField, Rule> = {
  easyBonusPercent: { min: 100, max: 500, unit: 1 },
  intervalModifierPercent: { min: 50, max: 200, unit: 1 },
  maxIntervalMinutes: { min: 1, max: 1000, unit: Minutes.InDay },
}

/** Typed texts that have not been applied to the settings. */
export type TypedTexts = Partial<Record<GraduatedPhaseField, string>>

export function getFieldText(settings: AlgorithmSettings, field: GraduatedPhaseField): string {
  const { min, unit } = RULES[field]
  return `${settings[field] / unit || min}`
}

/** The value of a text within the limits. An empty field gives the lowest value, and an invalid number undefined. */
function parseFieldText(text: string, field: GraduatedPhaseField): number | undefined {
  const { min, max, unit } = RULES[field]
  // Number pads use the decimal separator of the device's language.
  const value = Number(text.replace(',', '.'))
  if (!Number.isFinite(value) || value < 0) return undefined
  return clamp(value, min, max) * unit
}

/** Changes only the typed fields. All other values stay as loaded, even those that the fields cannot show. */
export function applyTypedTexts(settings: AlgorithmSettings, texts: TypedTexts): AlgorithmSettings {
  const changes = Object.fromEntries(
    (Object.keys(RULES) as GraduatedPhaseField[]).flatMap(field => {
      const text = texts[field]
      const value = text === undefined ? undefined : parseFieldText(text, field)
      return value === undefined ? [] : [[field, value]]
    }),
  )
  return { ...settings, ...changes }
}
