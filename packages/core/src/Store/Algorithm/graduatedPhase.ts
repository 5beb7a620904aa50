import { clamp } from '@core/Store/Utils/clamp'
import type { AlgorithmSettings } from './AlgorithmAPI'

const DAY_IN_MINUTES = 24 * 60

export type GraduatedPhaseField = 'easyBonusPercent' | 'intervalModifierPercent' | 'maxIntervalMinutes'

type Rule = { min: number; max: number; unit: number }

/** In what each value is typed, and its bounds in that unit. */
const RULES: Record<GraduatedPhaseField, Rule> = {
  easyBonusPercent: { min: 100, max: 500, unit: 1 },
  intervalModifierPercent: { min: 50, max: 200, unit: 1 },
  maxIntervalMinutes: { min: 1, max: 1000, unit: DAY_IN_MINUTES },
}

/** What has been typed into the fields and is not part of the settings yet. */
export type TypedTexts = Partial<Record<GraduatedPhaseField, string>>

export function getFieldText(settings: AlgorithmSettings, field: GraduatedPhaseField): string {
  const { min, unit } = RULES[field]
  return `${settings[field] / unit || min}`
}

/** The value for a text: within the bounds, the lowest for an empty field, and nothing for what is no number. */
function parseFieldText(text: string, field: GraduatedPhaseField): number | undefined {
  const { min, max, unit } = RULES[field]
  // Number pads write decimals as the device's language does.
  const value = Number(text.replace(',', '.'))
  if (!Number.isFinite(value) || value < 0) return undefined
  return clamp(value, min, max) * unit
}

/** Writes only what was typed: all else stays as it was loaded, also what the fields can't show. */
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
