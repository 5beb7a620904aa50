import { Minutes } from '@core/Config/Minutes'
import { clamp } from '@core/Utils/clamp'
import { readNumber } from '@core/Utils/digits'
import { INTERVAL_SETTINGS, type SettingField } from '@rules/studySettings'
import type { AlgorithmSettings } from './AlgorithmAPI'

const { steps_in_minutes: _, ...NUMBERS } = INTERVAL_SETTINGS

export type GraduatedPhaseField = SettingField<keyof typeof NUMBERS>

type Rule = { from: number; to: number; unit: number }

/** The limits of each field, and the unit in which people type it. */
const RULES: Record<GraduatedPhaseField, Rule> = {
  easyBonusPercent: { ...NUMBERS.easy_bonus_percent, unit: 1 },
  intervalModifierPercent: { ...NUMBERS.interval_modifier_percent, unit: 1 },
  maxIntervalMinutes: { ...NUMBERS.max_interval_minutes, unit: Minutes.InDay },
}

export const GRADUATED_PHASE_FIELDS = Object.keys(RULES) as GraduatedPhaseField[]

/** Typed texts that have not been applied to the settings. */
export type TypedTexts = Partial<Record<GraduatedPhaseField, string>>

export function getFieldText(settings: AlgorithmSettings, field: GraduatedPhaseField): string {
  const { from, unit } = RULES[field]
  return `${(settings[field] || from) / unit}`
}

/** The value of a text within the limits. An empty field gives the lowest value, and an invalid number undefined. */
function parseFieldText(text: string, field: GraduatedPhaseField): number | undefined {
  const { from, to, unit } = RULES[field]
  // Number pads use the decimal separator of the device's language.
  const value = readNumber(text.replace(',', '.'))
  if (!Number.isFinite(value) || value < 0) return undefined
  return clamp(value * unit, from, to)
}

/** Changes only the typed fields. All other values stay as loaded, even those that the fields cannot show. */
export function applyTypedTexts(settings: AlgorithmSettings, texts: TypedTexts): AlgorithmSettings {
  const changes = Object.fromEntries(
    GRADUATED_PHASE_FIELDS.flatMap(field => {
      const text = texts[field]
      const value = text === undefined ? undefined : parseFieldText(text, field)
      return value === undefined ? [] : [[field, value]]
    }),
  )
  return { ...settings, ...changes }
}
