import {
  ALGORITHM_PRESETS,
  type AlgorithmPreset,
  DEFAULT_DAILY_LIMITS,
  getAlgorithmType,
} from '../Algorithm/AlgorithmPresets.ts'
import { getUser } from '../Server/getUser.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'
import { listTreeIds } from './deckTree.ts'
import type { DeckAccess } from './getDeck.ts'
import { resetProgress } from './resetProgress.ts'

export type StudyColumns = Record<string, string | number | null | undefined>

/** Writes how the user studies the tree. Columns without a value stay; their names never come from a request. */
export function updateStudyColumns(c: ServiceContext, rootId: number, columns: StudyColumns) {
  for (const [column, value] of Object.entries(columns)) {
    if (value === undefined) continue
    c.var.db
      .prepare(`UPDATE deck_members SET ${column} = ? WHERE deck_id = ? AND user_id = ?`)
      .run(value, rootId, getUser(c).id)
  }
}

export function getPresetColumns(preset: Exclude<AlgorithmPreset, 'custom'>): StudyColumns {
  const { steps, easyBonusPercent, intervalModifierPercent, maxIntervalMinutes } = ALGORITHM_PRESETS[preset]
  const { newCardsPerDay, maxCardsPerDay } = DEFAULT_DAILY_LIMITS[preset]
  return {
    steps_in_minutes: steps.join(' '),
    easy_bonus_percent: easyBonusPercent,
    interval_modifier_percent: intervalModifierPercent,
    max_interval_minutes: maxIntervalMinutes,
    new_cards_per_day: newCardsPerDay,
    max_cards_per_day: maxCardsPerDay,
  }
}

/** The two kinds of learning have no states in common, so changing from one to the other resets the progress. */
export function changePreset(
  c: ServiceContext,
  deck: DeckAccess,
  preset: AlgorithmPreset,
  columns: StudyColumns,
) {
  updateStudyColumns(c, deck.root_id, { ...columns, algorithm_preset: preset })
  if (getAlgorithmType(preset) !== getAlgorithmType(deck.algorithm_preset)) {
    resetProgress(c, listTreeIds(c.var.db, deck.root_id))
  }
}
